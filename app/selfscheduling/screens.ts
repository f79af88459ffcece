import { comingDetails, comingPage, noBarYet, tabs } from 'app/session/navigation/screens';

/** For Schedules. */
export const selfSchedulingScreens = {
  SelfSchedulingTabs: tabs(
    {
      OpenSelfSchedulingPeriods: comingDetails('Self Scheduling'),
      UpcomingSelfSchedulingPeriods: comingDetails('Self Scheduling'),
    },
    noBarYet,
  ),
  SelfSchedulingCalendarTabs: tabs(
    {
      SelfSchedulingCalendar: comingDetails('Self Scheduling'),
      SelfSchedulingCalendarTargets: comingDetails('Self Scheduling'),
    },
    noBarYet,
  ),
  SelfSchedulingCalendarOnly: comingDetails('Self Scheduling'),
  SelfSchedulingInfoPage: comingDetails('Self Scheduling'),
  SelectAssignmentPage: comingDetails('Select Assignment'),
  DisplayPersonalCalendarsPage: comingDetails('Display Personal Calendars'),
};

const CalendarSync = comingPage('Calendar Sync', 'refresh');

export const calendarSyncScreens = { CalendarSyncDefault: CalendarSync };

export const calendarSettingsScreens = {
  CalendarSettings: comingPage('Calendar Settings'),
  CalendarSync: comingDetails('Calendar Sync'),
  PersonalCalendarAccounts: comingDetails('Personal Calendar Accounts'),
  EditPersonalCalendars: comingDetails('Personal Calendars'),
  CalendarOptions: comingDetails('Calendar Options'),
};
