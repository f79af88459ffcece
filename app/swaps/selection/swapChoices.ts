import { SwapMarketSwapType, SwapMarketType } from 'app/foundation/sharedTypes';
import { FontAwesome5ProIconNames, type IconName } from 'app/kit';
import type { SwapOptions, SwappedEntry } from '../state';

const {
  OneWayExchangeArrow: OneWayArrow,
  TwoWayExchangeArrows: TwoWayArrows,
  Thumbtack: Pin,
} = FontAwesome5ProIconNames;

export interface SwapChoice {
  title: string;
  description: string;
  topIconName?: IconName;
  bottomIconName: IconName;
  isOffered: (options: SwapOptions, entry: SwappedEntry) => boolean | undefined;
  screen: 'SwapSelectStaff' | 'SwapTwoWay' | 'SwapAvailableShift';
  params?: { swapMarketSwapType: SwapMarketSwapType };
}

/** To a colleague, and for one of their assignments. */
export const swapChoices: readonly SwapChoice[] = [
  {
    title: 'Swap 1-Way',
    description: 'Give away this assignment without receiving another in trade',
    bottomIconName: OneWayArrow,
    isOffered: ({ ShowChooseStaff }) => ShowChooseStaff,
    screen: 'SwapSelectStaff',
  },
  {
    title: 'Swap 2-Way',
    description: 'Exchange this assignment with another as a trade',
    bottomIconName: TwoWayArrows,
    isOffered: ({ ShowTwoWaySwap }) => ShowTwoWaySwap,
    screen: 'SwapTwoWay',
  },
];

/** To whoever wants it. */
export const marketChoices: readonly SwapChoice[] = [
  {
    title: 'Send 1-Way',
    description: 'Give this assignment away',
    topIconName: Pin,
    bottomIconName: OneWayArrow,
    isOffered: ({ ShowSendToAvailableShifts }, { SwapMarketTypeKey }) =>
      ShowSendToAvailableShifts && SwapMarketTypeKey !== SwapMarketType.None,
    screen: 'SwapAvailableShift',
    params: { swapMarketSwapType: SwapMarketSwapType.OneWay },
  },
  {
    title: 'Send 2-Way',
    description: 'Receive swap offers for this assignment',
    topIconName: Pin,
    bottomIconName: TwoWayArrows,
    isOffered: ({ ShowSendToAvailableShifts }, { TwoWaySwapMarketTypeKey }) =>
      ShowSendToAvailableShifts && TwoWaySwapMarketTypeKey !== SwapMarketType.None,
    screen: 'SwapAvailableShift',
    params: { swapMarketSwapType: SwapMarketSwapType.TwoWay },
  },
];
