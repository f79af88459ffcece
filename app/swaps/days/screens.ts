import { comingDetails } from 'app/session/navigation/screens';

export const SwapTwoWay = comingDetails('2-Way Swap');
