import { comingDetails, comingPage, neverCaptured } from 'app/session/navigation/screens';

export const dailyScreens = { DailyHome: neverCaptured(comingPage('Daily')) };
export const capacityScreens = { NewDailyHome: neverCaptured(comingPage('Capacity')) };

/** Lent under the name of the stack: a case or an encounter of a schedule. */
export const caseScreens = {
  DailyCaseDetails: neverCaptured(comingDetails('Case Detail')),
  DailyCaseSurgeonDetails: neverCaptured(comingDetails('Surgeon')),
  EncounterDetails: neverCaptured(comingDetails('Encounter Detail')),
};

/** Lent under its own name. */
export const encounterStaffScreens = {
  EncounterStaffMemberDetails: neverCaptured(comingDetails('Staff Member')),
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
