import { comingDetails, noBarYet, tabs } from 'app/session/navigation/screens';
import { SwapMarketHistory } from '../lists/screens';

export const SwapMarketHome = tabs(
  {
    SwapMarketAvailableShifts: comingDetails('Available Shifts'),
    SwapMarketActionNeeded: comingDetails('Available Shifts'),
    SwapMarketHistory,
  },
  noBarYet,
);
