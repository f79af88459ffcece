import { comingDetails, comingPage, noBarYet, tabs } from 'app/session/navigation/screens';

export const SwapHome = tabs(
  {
    SwapActionNeeded: comingPage('Swaps', 'exchange'),
    SwapPendingOthers: comingPage('Swaps', 'exchange'),
    SwapHistory: comingPage('Swaps', 'exchange'),
  },
  noBarYet,
);

export const SwapDetails = comingDetails('Swap Details');
