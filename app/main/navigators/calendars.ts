import { IconType, NavigationOptions } from 'app/kit';
import { calendarSettingsScreens, calendarSyncScreens } from 'app/selfscheduling/screens';
import { stack } from 'app/session/navigation/screens';

export const CalendarSync = {
  screen: stack(calendarSyncScreens),
  options: NavigationOptions('Calendar Sync', 'refresh'),
};

export const CalendarSettings = {
  screen: stack(calendarSettingsScreens),
  options: NavigationOptions(
    'Calendar Settings',
    'calendar-settings',
    IconType.SvgCalendarSettings,
  ),
};
