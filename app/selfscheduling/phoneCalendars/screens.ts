/*
 * Gives the pages about the phone's calendars their route names and loads each module through
 * lazy, by the name of its export. The sync page stands under two route names, and the account
 * pages are spread into more than one map of screens.
 */
import { lazy } from 'app/session/navigation/screens';

export const DisplayPersonalCalendarsPage = lazy(
  () => import('./DisplayPersonalCalendarsPage'),
  'DisplayPersonalCalendarsPage',
);

const CalendarSync = lazy(() => import('./sync/CalendarSync'), 'CalendarSync');

/**
 * The same component under a second route name: CalendarSync looks at that name to choose the
 * button at the left of its header.
 */
export const calendarSyncScreens = { CalendarSyncDefault: CalendarSync };

/** Also for Schedules: whoever comes from a period goes back to it. */
export const calendarAccountScreens = {
  PersonalCalendarAccounts: lazy(
    () => import('./accounts/PersonalCalendarAccountsPage'),
    'PersonalCalendarAccountsPage',
  ),
  EditPersonalCalendars: lazy(
    () => import('./accounts/EditPersonalCalendarsPage'),
    'EditPersonalCalendarsPage',
  ),
  CalendarOptions: lazy(() => import('./accounts/CalendarOptionsPage'), 'CalendarOptionsPage'),
};

export const calendarSettingsScreens = {
  CalendarSettings: lazy(() => import('./sync/CalendarSettingsPage'), 'CalendarSettingsPage'),
  CalendarSync,
  ...calendarAccountScreens,
};
