import { olderStaff } from '../hospital/leeway.ts';
import { scheduleList } from '../schedule/leeway.ts';
import { type Leeway, type Leeways, unread } from '../voice/leeway.ts';

const swap: Leeway = {
  days: 'Date',
  times: 'StartDateTimeLocal EndDateTimeLocal',
  ifAny: 'StartDateTimeLocal EndDateTimeLocal Note ScheduleViews DisplayName Locations',
  spare: 'SwapType TimeDisplayFormat',
  inside: { OldStaffMember: olderStaff, NewStaffMember: olderStaff },
};
const bundles: Leeway = { inside: { Data: { inside: { Swaps: swap } } } };

const filters: Leeway = {
  inside: {
    filters: {
      newcomer: { filterType: 99 },
      inside: { filterValues: { spare: 'style', ifAny: 'isOpenFilter' } },
    },
  },
};
export const swapLeeways: Leeways = {
  'GET swap/entries': scheduleList,
  'GET swap/pendingBundles': bundles,
  'GET swap/pendingOthersBundles': bundles,
  'GET swap/historyBundles': bundles,
  'GET swap/*': swap,
  'GET swap/skilledStaff': {
    inside: {
      Data: {
        ...olderStaff,
        ifAny: 'ScheduleEntry AssignmentConflictReason',
        inside: {
          ScheduleEntry: {
            times: 'StartDateTimeLocal EndDateTimeLocal',
            ifAny: 'StartDateTimeLocal EndDateTimeLocal',
          },
          AssignmentConflictReason: { unknown: { ConflictType: 77 } },
        },
      },
    },
  },
  'GET swap/validate': {
    inside: {
      items: {
        days: 'date',
        times: 'startTime endTime',
        ifAny: 'startTime endTime assignmentConflictDisplay displayName scheduleViews',
      },
    },
  },
  'GET swap/filterTaskOptions': filters,
  'GET swap/filterTwoWayTaskOptions': filters,
  'GET availableShifts/filterTaskOptions': filters,
  'GET filter/filteringStaffOptions': filters,
  'GET filter/filterScheduleViewOptions': filters,

  'POST swap/submitSwapCart': { ifAny: 'ErrorCode Data' },
  'POST swap/submitSplitShift': { ifAny: 'FirstShiftError SecondShiftError' },
  'POST swap/staffApprove/*': unread,
  'POST swap/staffReject/*': unread,
  'POST swap/adminApprove/*': unread,
  'POST swap/adminApproveAndNotify/*': unread,
  'POST swap/adminReject/*': unread,
  'POST swap/cancel': unread,
};
