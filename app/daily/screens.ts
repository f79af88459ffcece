import { NotificationCenterDailyAssignmentNotificationDetails } from './assignments/screens';
import { DailyCaseDetails, DailyCaseSurgeonDetails } from './cases/screens';
import { EncounterDetails, EncounterStaffMemberDetails } from './encounters/screens';
import { ScheduleDailySchedule, ScheduleDailyScheduleLegacy } from './schedule/screens';
import { DailyAssignmentNotificationTracker } from './tracker/screens';
import { DailyHome, NewDailyHome } from './webPages/screens';

export const dailyScreens = { DailyHome };
export const capacityScreens = { NewDailyHome };

/** Lent under the name of the stack: a case or an encounter of a schedule. */
export const caseScreens = { DailyCaseDetails, DailyCaseSurgeonDetails, EncounterDetails };

/** Lent under its own name. */
export const encounterStaffScreens = { EncounterStaffMemberDetails };

/** For Schedules: the capacity of a day, and its older form. */
export const dailyScheduleScreens = { ScheduleDailySchedule, ScheduleDailyScheduleLegacy };

/** For the notification center, as a tab and as a page of its own. */
export const trackerScreens = { DailyAssignmentNotificationTracker };

/** For the notification center. */
export const dailyNotificationScreens = {
  NotificationCenterDailyAssignmentNotificationDetails,
};
