import {
  convertPascalCaseObjectToCamelCase,
  countGaps,
  type WithGaps,
} from 'app/foundation/records';
import type { EntryScheduleView } from 'app/schedule/state';
import type { OfCompany } from 'app/session/companies';
import { Api, cached } from 'app/session/server';
import { NOT_EMPTY, SWAPS, swapApi } from '../api';
import type {
  SwapMarketItemDetail,
  SwapMarketListItem,
  SwapMarketStaffMemberRequest,
} from './types';

interface SwapMarketItemArgs extends OfCompany {
  swapMarketItemKey: string;
  /** Of the one who was chosen from those who want it. */
  swapMarketItemRequestKey?: string;
}

type ListOf<Item> = { Data?: (Item | null)[] | null };

const listOf =
  (path: string, more?: object) =>
  ({ companyKey: CompanyKey }: OfCompany) =>
    cached(
      Api._getJson<ListOf<SwapMarketListItem>>(path, { CompanyKey, ...more }, NOT_EMPTY),
      (answer) => countGaps(answer?.Data),
    );

/** Shifts on offer to everybody. Every change to a swap or to the market asks for them again. */
export const marketApi = swapApi.injectEndpoints({
  endpoints: (build) => ({
    /** Null once it's gone. */
    swapMarketItem: build.query<SwapMarketItemDetail | null, SwapMarketItemArgs>({
      queryFn: ({ companyKey, swapMarketItemKey, swapMarketItemRequestKey }) =>
        cached(
          Api._getJson<SwapMarketItemDetail>('schedule/swapMarketItemDetail', {
            CompanyKey: companyKey,
            SwapMarketItemKey: swapMarketItemKey,
            SwapMarketItemRequestKey: swapMarketItemRequestKey,
          }),
          readItem,
        ),
      providesTags: [SWAPS],
    }),
    /** What waits for this person to choose somebody. */
    swapMarketActionNeeded: build.query<WithGaps<SwapMarketListItem>, OfCompany>({
      queryFn: listOf('swap/swapMarket/actionNeeded'),
      providesTags: [SWAPS],
    }),
    /** What this person posted or applied for. */
    swapMarketHistory: build.query<WithGaps<SwapMarketListItem>, OfCompany>({
      queryFn: listOf('swap/swapMarket/history'),
      providesTags: [SWAPS],
    }),
    /** All that is on offer, whatever its date: thousands in a large company. */
    swapMarketShifts: build.query<WithGaps<SwapMarketListItem>, OfCompany>({
      queryFn: listOf('schedule/swapMarketSchedule', {
        DateStart: null,
        DateEnd: null,
        excludeScheduleEntries: true,
      }),
      providesTags: [SWAPS],
      structuralSharing: false,
    }),
    /** Who wants a posted shift. */
    swapMarketStaffMemberRequests: build.query<
      WithGaps<SwapMarketStaffMemberRequest>,
      Omit<SwapMarketItemArgs, 'swapMarketItemRequestKey'>
    >({
      queryFn: ({ companyKey, swapMarketItemKey }) =>
        cached(
          Api._getJson<ListOf<SwapMarketStaffMemberRequest>>(
            'swap/swapMarket/selectStaff',
            { SwapMarketItemKey: swapMarketItemKey, CompanyKey: companyKey },
            NOT_EMPTY,
          ),
          (answer) => countGaps(answer?.Data),
        ),
      providesTags: [SWAPS],
    }),
  }),
  overrideExisting: false,
});

export const {
  useSwapMarketItemQuery,
  useSwapMarketActionNeededQuery,
  useSwapMarketHistoryQuery,
  useSwapMarketShiftsQuery,
  useSwapMarketStaffMemberRequestsQuery,
} = marketApi;

/** Some services tell in a body of their own that it's gone. */
function readItem(item: SwapMarketItemDetail | null): SwapMarketItemDetail | null {
  if (!item?.SwapMarketItemKey) return null;
  const ScheduleViews = countGaps(item.ScheduleViews).items.map((view) =>
    convertPascalCaseObjectToCamelCase<EntryScheduleView>(view),
  );
  return { ...item, ScheduleViews };
}
