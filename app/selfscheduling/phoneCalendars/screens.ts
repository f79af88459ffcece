import { comingDetails, comingPage } from 'app/session/navigation/screens';

export const DisplayPersonalCalendarsPage = comingDetails('Display Personal Calendars');

export const calendarSyncScreens = { CalendarSyncDefault: comingPage('Calendar Sync', 'refresh') };

export const calendarSettingsScreens = {
  CalendarSettings: comingPage('Calendar Settings'),
  CalendarSync: comingDetails('Calendar Sync'),
  PersonalCalendarAccounts: comingDetails('Personal Calendar Accounts'),
  EditPersonalCalendars: comingDetails('Personal Calendars'),
  CalendarOptions: comingDetails('Calendar Options'),
};
