import { olderStaff } from '../hospital/leeway.ts';
import { type Leeway, type Leeways, unread } from '../voice/leeway.ts';

const person: Leeway = { spare: 'Style' };

export const assignmentLeeways: Leeways = {
  'GET daily/fetchDailyNotificationAssignments': {
    days: 'Date',
    inside: {
      Encounters: {
        days: 'EncounterDate',
        times: 'Start End',
        ifAny: 'End',
        inside: { Assignments: { ifAny: 'EncounterStaffMemberKey EncounterNonStaffMemberKey' } },
      },
      ViewableStaff: { each: person },
      EncounterNonStaff: { each: person },
    },
  },
  'GET tracker/FetchNotificationTrackerItems': {
    times: 'DateSent',
    isUnordered: true,
    inside: { StaffMember: olderStaff },
  },
  'POST daily/confirmNotificationAssignment': unread,
  'POST tracker/SetConfirmationStatus': unread,
  'POST tracker/ResendNotifications': unread,
};
