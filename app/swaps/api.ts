import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { convertPascalCaseObjectToCamelCase } from 'app/foundation/records';
import type { EntryScheduleView, LocationDto, OfCompany, OfDates } from 'app/schedule/state';
import { Api, cached } from 'app/session/server';
import type { ValidateSwapAnswer } from './days/projectTwoWaySwaps';
import type { AllowedSwapStaff, SwapBundle, SwapDetails, SwapItem, SwapOptions } from './state';

/** The assignment that is to be given away. */
export interface SwapOptionsArgs extends OfCompany {
  taskKey: string;
  staffMemberKey: string;
  date: string;
  scheduleEntryKey: string;
}

interface AllowedStaffArgs extends OfCompany {
  scheduleKey: string;
  /** For the part of the assignment that begins then. */
  splitDateTime?: string;
}

type ListOf<Item> = { Data?: Item[] | null };

/** Every change to a swap asks for what is on screen of these again, and forgets the rest. */
const SWAPS = 'Swaps';

/** What leads to the lists of schedule views and locations knows them in camelCase. */
const withNewerRecords = <Swap extends SwapItem>(swap: Swap): Swap => ({
  ...swap,
  ScheduleViews: swap.ScheduleViews?.map((view) =>
    convertPascalCaseObjectToCamelCase<EntryScheduleView>(view),
  ),
  Locations: swap.Locations?.map((location) =>
    convertPascalCaseObjectToCamelCase<LocationDto>(location),
  ),
});

const listBundles =
  (path: string) =>
  ({ companyKey: CompanyKey }: OfCompany) =>
    cached(Api._getJson<ListOf<SwapBundle>>(path, { CompanyKey }), (answer) =>
      // Without a swap there is nothing to draw.
      (answer?.Data ?? [])
        .filter(({ Swaps }) => Swaps?.length)
        .map((bundle) => ({ ...bundle, Swaps: bundle.Swaps.map(withNewerRecords) })),
    );

export const swapApi = emptySplitApi.enhanceEndpoints({ addTagTypes: [SWAPS] }).injectEndpoints({
  endpoints: (build) => ({
    /** What waits for this person's decision. */
    swapBundlesPending: build.query<SwapBundle[], OfCompany>({
      queryFn: listBundles('swap/pendingBundles'),
      providesTags: [SWAPS],
    }),
    /** What waits for somebody else's. */
    swapPendingOthersBundles: build.query<SwapBundle[], OfCompany>({
      queryFn: listBundles('swap/pendingOthersBundles'),
      providesTags: [SWAPS],
    }),
    swapHistoryBundles: build.query<SwapBundle[], OfCompany>({
      queryFn: listBundles('swap/historyBundles'),
      providesTags: [SWAPS],
    }),
    /** Null once the swap is gone. */
    swapDetails: build.query<SwapDetails | null, OfCompany & { requestKey: string }>({
      queryFn: ({ companyKey: CompanyKey, requestKey }) =>
        cached(
          Api._getJson<SwapDetails>(`swap/${encodeURIComponent(requestKey)}`, { CompanyKey }),
          (swap) => swap && withNewerRecords(swap),
        ),
      providesTags: [SWAPS],
    }),

    swapOptions: build.query<SwapOptions, SwapOptionsArgs>({
      queryFn: (entry) =>
        cached(
          Api._getJson<SwapOptions>('swap/swapOptions', {
            CompanyKey: entry.companyKey,
            TaskKey: entry.taskKey,
            StaffMemberKey: entry.staffMemberKey,
            Date: entry.date,
            ScheduleEntryKey: entry.scheduleEntryKey,
          }),
          (options) => options ?? {},
        ),
      providesTags: [SWAPS],
    }),
    /** Who may take an assignment. */
    swapAllowedStaff: build.query<AllowedSwapStaff[], AllowedStaffArgs>({
      queryFn: ({ companyKey: CompanyKey, scheduleKey, splitDateTime }) =>
        cached(
          Api._getJson<ListOf<AllowedSwapStaff>>('swap/skilledStaff', {
            CompanyKey,
            ScheduleKey: scheduleKey,
            SplitDateTime: splitDateTime,
          }),
          (answer) => answer?.Data ?? [],
        ),
      providesTags: [SWAPS],
    }),
    /** What it can be traded for: `fetchTwoWaySwapValidation` asks, and the store keeps the days. */
    swapValidateSwap: build.query<
      ValidateSwapAnswer,
      OfCompany & OfDates & { scheduleEntryKey: string }
    >({
      query: ({ companyKey, startDate, endDate, scheduleEntryKey }) => ({
        url: '/swap/validate',
        params: {
          CompanyKey: companyKey,
          StartDate: startDate,
          EndDate: endDate,
          ScheduleEntryKey: scheduleEntryKey,
        },
      }),
      extraOptions: { failureToldBy: 'caller', expects: ['items'] },
      structuralSharing: false,
      keepUnusedDataFor: 0,
    }),
  }),
  overrideExisting: false,
});

export const {
  useSwapBundlesPendingQuery,
  useSwapPendingOthersBundlesQuery,
  useSwapHistoryBundlesQuery,
  useSwapDetailsQuery,
  useSwapOptionsQuery,
  useSwapAllowedStaffQuery,
} = swapApi;

/** After anything that may have changed a swap, also when nobody knows whether it did. */
export const refreshSwaps = () => swapApi.util.invalidateTags([SWAPS]);
