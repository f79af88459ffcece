import { olderStaff, olderTask } from '../hospital/leeway.ts';
import { scheduleList } from '../schedule/leeway.ts';
import { type Leeway, type Leeways, unread } from '../voice/leeway.ts';

/** In lists. */
const posting: Leeway = {
  days: 'Date',
  times: 'StartDateTimeLocal EndDateTimeLocal',
  ifAny: 'StartDateTimeLocal EndDateTimeLocal CurrentUserRequestItemStatus',
  inside: { StaffMember: olderStaff },
};
const postings: Leeway = { inside: { Data: posting } };

export const marketLeeways: Leeways = {
  'GET schedule/swapMarketSchedule': postings,
  'GET swap/swapMarket/actionNeeded': postings,
  'GET swap/swapMarket/history': postings,
  'GET schedule/swapMarketItemDetail': {
    days: 'Date',
    times: 'StartDateTimeLocal EndDateTimeLocal',
    ifAny: `StartDateTimeLocal EndDateTimeLocal OriginalStaffMember PendingStaffMember Notes ScheduleNote Tags
      ScheduleViews SwapMarketSwapType ConsolidatedCount ExistingRequestKey CurrentUserRequestItemStatus`,
    spare: 'StaffMember TimeDisplayFormat ScheduleKey',
    inside: {
      Task: olderTask,
      StaffMember: { ...olderStaff, spare: 'Style ContactInstructions PhoneNumbers' },
    },
  },
  'GET swap/swapMarket/selectStaff': {
    inside: { Data: { ifAny: 'Notes', inside: { StaffMember: olderStaff } } },
  },
  'GET availableShifts/availableSwapAssignments': scheduleList,
  'GET availableShifts/twoWaySwapMarketOfferAssignments': scheduleList,
  'GET availableShifts/twoWaySwapMarketOfferAssignmentCart': scheduleList,

  'POST swapMarket/undo': unread,
  'POST swapMarket/remove': unread,
  'POST swapMarket/approve': unread,
  'POST swapMarket/approveTwoWay': unread,
};
