import { olderStaff } from '../hospital/leeway.ts';
import type { Leeway, Leeways } from '../voice/leeway.ts';

const room: Leeway = {
  spare: 'LocationAbbreviation PhoneNumber Floor RoomNumber ContactInstructions Extension',
};

export const dailyLeeways: Leeways = {
  'GET capacitySchedule': {
    inside: {
      staffMembers: { ifAny: 'isNonStaff' },
      scheduleEntries: {
        times: 'startDateTimeLocal endDateTimeLocal',
        ifAny: 'startDateTimeLocal endDateTimeLocal displayName isStruck',
      },
      staffEncounters: {
        days: 'date',
        times: 'startTimeLocal endTimeLocal',
        ifAny: 'startTimeLocal endTimeLocal roleIcon',
      },
      defaultStaffRoomAssignments: {
        inside: { roomAssignments: { ifAny: 'roleIcon isPublished' } },
      },
    },
  },
  'GET daily/getEncounterDetails': {
    days: 'Date',
    times: 'StartTimeLocal EndTimeLocal',
    ifAny: 'StartTimeLocal EndTimeLocal',
    inside: {
      Room: room,
      Roles: { spare: 'Icon', isUnordered: true },
      Assignments: { ifAny: 'EncounterStaffMember', inside: { EncounterStaffMember: olderStaff } },
    },
  },
  'GET daily/getDefaultRoomAssignment': { days: 'Date', inside: { Room: room } },
  'GET daily/fetchEncounterStaffMemberDetails': {
    inside: {
      PhoneNumbers: { ifAny: 'Type Number' },
      CompatibilityRules: { ifAny: 'AndClause Notes', newcomer: { StaffCompatibilityType: 4 } },
    },
  },
  'GET schedule/daily/case': {
    days: 'Date',
    times: 'StartDateTimeLocal EndDateTimeLocal',
    spare: 'TimeDisplayFormat DirectProviderStaffLabel SupervisorStaffLabel',
    inside: { DirectProviders: olderStaff, Supervisors: olderStaff },
  },
};
