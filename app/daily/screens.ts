import { comingDetails, comingPage } from 'app/session/navigation/screens';

export const dailyScreens = { DailyHome: comingPage('Daily') };
export const capacityScreens = { NewDailyHome: comingPage('Capacity') };

/** Lent under the name of the stack: a case or an encounter of a schedule. */
export const caseScreens = {
  DailyCaseDetails: comingDetails('Case Detail'),
  DailyCaseSurgeonDetails: comingDetails('Surgeon'),
  EncounterDetails: comingDetails('Encounter Detail'),
};

/** Lent under its own name. */
export const encounterStaffScreens = {
  EncounterStaffMemberDetails: comingDetails('Staff Member'),
};

/** For Schedules: the capacity of a day, and its older form. */
export const dailyScheduleScreens = {
  ScheduleDailySchedule: comingDetails('Capacity Schedule'),
  ScheduleDailyScheduleLegacy: comingDetails('Schedules'),
};

/** For the notification center, as a tab and as a page of its own. */
export const trackerScreens = {
  DailyAssignmentNotificationTracker: comingPage('Notification Center', 'comments'),
};

/** For the notification center. */
export const dailyNotificationScreens = {
  NotificationCenterDailyAssignmentNotificationDetails: comingDetails('Notification'),
};
