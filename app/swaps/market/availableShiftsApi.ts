import { DozaraDate } from 'app/foundation/dates';
import { countGaps, type WithGaps } from 'app/foundation/records';
import type { SwapType } from 'app/foundation/sharedTypes';
import type { OfDates, ScheduleListAnswer, ScheduleListItemDto } from 'app/schedule/state';
import type { OfCompany } from 'app/session/companies';
import { SWAPS, swapApi } from '../api';

interface OfItem extends OfCompany {
  swapMarketItemKey: string;
}

type SwapOffer = ScheduleListItemDto & {
  requiresAdminApproval?: boolean;
  /** Who keeps the credit. */
  swapType?: SwapType;
};

/** Staff and tasks stand in it once, by their keys. */
export type SwapOfferScheduleList = Omit<ScheduleListAnswer, 'items'> & { items: SwapOffer[] };

const AS_LIST = {
  failureToldBy: 'caller',
  expects: { lists: ['items'] },
} as const;

type OfferAnswer = Omit<SwapOfferScheduleList, 'items'> & { items: (SwapOffer | null)[] };
type CountedOffers = SwapOfferScheduleList & WithGaps<SwapOffer>;

const countOffers = (answer: OfferAnswer): CountedOffers => ({
  ...answer,
  ...countGaps(answer.items),
});

/** Assignments that are given in return for a posted shift. Their filters stand with all others. */
export const availableShiftsApi = swapApi.injectEndpoints({
  endpoints: (build) => ({
    /** What this person could offer from one day to another. Here the service reads only "Mar 14, 2027". */
    availableShiftsGetAvailableSwapAssignments: build.query<CountedOffers, OfCompany & OfDates>({
      query: ({ companyKey, startDate, endDate }) => ({
        url: '/availableShifts/availableSwapAssignments',
        params: {
          CompanyKey: companyKey,
          StartDate: new DozaraDate(startDate).formatAsShortDate(),
          EndDate: new DozaraDate(endDate).formatAsShortDate(),
        },
      }),
      transformResponse: countOffers,
      extraOptions: AS_LIST,
      keepUnusedDataFor: 0,
    }),
    /** What colleagues offer: the key of each is the `twoWayScheduleKey` of the next question. */
    availableShiftsGetTwoWaySwapMarketOfferAssignments: build.query<CountedOffers, OfItem>({
      query: ({ companyKey, swapMarketItemKey }) => ({
        url: '/availableShifts/twoWaySwapMarketOfferAssignments',
        params: { CompanyKey: companyKey, SwapMarketItemKey: swapMarketItemKey },
      }),
      transformResponse: countOffers,
      extraOptions: AS_LIST,
      providesTags: [SWAPS],
    }),
    /** Both halves of the trade that one of the offers would make. */
    availableShiftsGetTwoWaySwapMarketOfferAssignmentCart: build.query<
      SwapOfferScheduleList,
      OfItem & { twoWayScheduleKey?: string }
    >({
      query: ({ companyKey, swapMarketItemKey, twoWayScheduleKey }) => ({
        url: '/availableShifts/twoWaySwapMarketOfferAssignmentCart',
        params: {
          CompanyKey: companyKey,
          SwapMarketItemKey: swapMarketItemKey,
          TwoWayScheduleKey: twoWayScheduleKey,
        },
      }),
      // Nobody may accept what shows only one half.
      extraOptions: AS_LIST,
      providesTags: [SWAPS],
    }),
  }),
  overrideExisting: false,
});

export const {
  useAvailableShiftsGetTwoWaySwapMarketOfferAssignmentsQuery,
  useAvailableShiftsGetTwoWaySwapMarketOfferAssignmentCartQuery,
} = availableShiftsApi;
