export { ScheduleViewDatePickerTabs } from './calendar/ScheduleViewDatePickerTabs';
export { HomeNavigator, HomeNoSwapMarketNavigator } from './home/HomeNavigator';
