import { stack } from 'app/session/navigation/screens';
import { swapCartScreens } from './cart/screens';
import { SwapTwoWay } from './days/screens';
import { SwapDetails } from './details/screens';
import { filterScreens } from './filters/pages/screens';
import { SwapHome } from './lists/screens';
import { SwapMarketDetails } from './market/items/screens';
import { SelectSwapTwoWay } from './market/offers/screens';
import { SwapAvailableShift, SwapAvailableShiftTypeSelect } from './market/posting/screens';
import { marketScreens, postedShiftScreens } from './market/screens';
import { SwapSchedule, SwapSelectStaff, SwapSelectType } from './selection/screens';
import { SwapSplitShift } from './split/screens';

/** The way from an assignment to the cart, and on to another one, under the same names in every stack: nobody is led elsewhere. */
const swapFlowScreens = {
  SwapCreate: stack({
    SwapSchedule,
    SwapSelectType,
    SwapAvailableShift,
    SwapSelectStaff,
    SwapTwoWay,
  }),
  SwapSelectType,
  SwapSelectStaff,
  SwapTwoWay,
  SwapAvailableShift,
  ...swapCartScreens,
  ...filterScreens,
};

export const swapScreens = {
  SwapHome,
  SwapDetails,
  SelectSwapTwoWay,
  ...swapFlowScreens,
};

/** Lent under the name of the stack: what a person can do with an assignment of their own. */
export const assignmentSwapScreens = {
  SwapCreate: stack({ SwapSelectStaff, SwapSchedule, SwapTwoWay }),
  SwapAvailableShift,
  SwapAvailableShiftTypeSelect,
  SwapSplitShift,
};

/** Wherever a shift of the market can be opened: what is done about it leads back there. */
export const postedShiftFlowScreens = { ...postedShiftScreens, ...swapFlowScreens };

/** For the stacks with Schedules: the swap market, and the cart that is filled there. */
export const swapMarketScreens = { ...marketScreens, ...swapFlowScreens };

/** Lent under the name of the stack: what a notification is about. */
export const notifiedSwapScreens = { SwapMarketDetails, SwapDetails };
