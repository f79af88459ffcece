export { ScheduleViewDatePickerTabs } from './calendar/ScheduleViewDatePickerTabs';
export { entryScreens, ScheduleViewsListPage } from './details/screens';
export { HomeNavigator, HomeNoSwapMarketNavigator } from './home/HomeNavigator';
export { ScheduleSettingsPage } from './settings/ScheduleSettingsPage';
