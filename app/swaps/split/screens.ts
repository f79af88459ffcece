import { comingDetails } from 'app/session/navigation/screens';

export const SwapSplitShift = comingDetails('Split Shift');
