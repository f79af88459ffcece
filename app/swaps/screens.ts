import { comingDetails, comingPage, noBarYet, stack, tabs } from 'app/session/navigation/screens';

const SwapSelectStaff = comingDetails('Select Staff');
const SwapCreateSummary = comingDetails('Create Swap');
const SwapSchedule = comingDetails('Select Assignment');
const SwapTwoWay = comingDetails('2-Way Swap');
const SwapSelectType = comingDetails('Swap Type');
const SwapSwapTypeOverride = comingDetails('Swap Credit');
const SwapAvailableShift = comingDetails('Available Shifts');
const SwapMarketDetails = comingDetails('Shift Details');
const SwapDetails = comingDetails('Swap Details');
const SwapCart = comingDetails('Swapping Cart');
const SelectSwapTwoWay = comingDetails('Select Swap (2-Way)');

const filterScreens = {
  FilterTask: comingDetails('Filter Tasks'),
  FilterStaff: comingDetails('Filter Staff'),
  FilterScheduleView: comingDetails('Filter Schedules'),
};

export const swapScreens = {
  SwapHome: tabs(
    {
      SwapActionNeeded: comingPage('Swaps', 'exchange'),
      SwapPendingOthers: comingPage('Swaps', 'exchange'),
      SwapHistory: comingPage('Swaps', 'exchange'),
    },
    noBarYet,
  ),
  SwapDetails,
  SwapCreate: stack({
    SwapSchedule,
    SwapSelectType,
    SwapAvailableShift,
    SwapSelectStaff,
    SwapCreateSummary,
    SwapTwoWay,
    SwapSwapTypeOverride,
  }),
  SwapTwoWay,
  SwapCart,
  SwapCartDetails: comingDetails('Shift Details'),
  SwapFilter: comingDetails('Filter'),
  ...filterScreens,
  SelectSwapTwoWay,
};

/** Lent under the name of the stack: what a person can do with an assignment of their own. */
export const assignmentSwapScreens = {
  SwapCreate: stack({ SwapSelectStaff, SwapCreateSummary, SwapSchedule, SwapTwoWay }),
  SwapAvailableShift,
  SwapAvailableShiftTypeSelect: comingDetails('Available Shifts'),
  SwapSplitShift: comingDetails('Split Shift'),
};

/** For the stacks with Schedules: the swap market, and the cart that is filled there. */
export const swapMarketScreens = {
  ScheduleSwapMarketHome: tabs(
    {
      SwapMarketAvailableShifts: comingDetails('Available Shifts'),
      SwapMarketActionNeeded: comingDetails('Available Shifts'),
      SwapMarketHistory: comingDetails('Available Shifts'),
    },
    noBarYet,
  ),
  ScheduleSwapMarketCondensed: comingDetails('Available Shifts'),
  ScheduleSwapMarketDetails: SwapMarketDetails,
  ScheduleSwapMarketSelectStaff: comingDetails('Select Staff'),
  ScheduleReviewSwapOffers: comingDetails('Review Swap Offers'),
  ScheduleSwapOfferCart: comingDetails('Swap Offers'),
  SwapMarketFilter: comingDetails('Filter'),
  ...filterScreens,
  FilterAvailableShiftType: comingDetails('Filter Types'),
  SelectSwapTwoWay,
  SelectSwapTwoWayFilter: comingDetails('Filter'),
  SwapCart,
};

/** Lent under the name of the stack: what a notification is about. */
export const notifiedSwapScreens = { SwapMarketDetails, SwapDetails };
