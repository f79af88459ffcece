import { emptySplitApi } from 'app/foundation/emptySplitApi';
import {
  convertPascalCaseObjectToCamelCase,
  countGaps,
  isDefined,
  type WithGaps,
} from 'app/foundation/records';
import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import type { EntryScheduleView, LocationDto, OfDates } from 'app/schedule/state';
import type { OfCompany } from 'app/session/companies';
import { Api, cached } from 'app/session/server';
import { partition } from 'es-toolkit/array';
import type { ValidateSwapAnswer } from './days/projectTwoWaySwaps';
import type { AllowedSwapStaff, SwapBundle, SwapDetails, SwapItem, SwapOptions } from './state';

/** The assignment that is to be given away. */
export interface AssignmentArgs extends OfCompany {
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

/** Null stands for what the service couldn't make. */
type BundleAnswer = { BundleKey?: string; Swaps?: (SwapItem | null)[] | null } | null;

/** Taken for an answer, the "{}" of a failing service would say that nothing is there. A list may be null. */
export const NOT_EMPTY = { expects: 'record' } as const;

/** An assignment that is gone isn't one that can't be swapped, nor one that nobody can take. */
const OF_ASSIGNMENT = {
  ...NOT_EMPTY,
  resolveCondition: ({ status }: { status: number }) => status !== 404,
} as const;

/** Every change to a swap asks for what is on screen of these again, and forgets the rest. */
export const SWAPS = 'Swaps';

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

type SwapList = 'pendingBundles' | 'pendingOthersBundles' | 'historyBundles';

const getBundles = (list: SwapList, { companyKey: CompanyKey }: OfCompany) =>
  Api._getJson<ListOf<BundleAnswer>>(
    `swap/${list}`,
    { CompanyKey },
    { ...NOT_EMPTY, keepsGaps: 2 },
  );

const NAMELESS = 'nameless ';

/** Of a bundle that the service couldn't make: it may be any. */
export const isNameless = (bundleKey: string) => bundleKey.startsWith(NAMELESS);

/**
 * One without swaps can't be shown, but something is there: the list says so. Nor is half a trade shown: it
 * would look like a shift given away.
 */
const readBundles = (answer: ListOf<BundleAnswer> | null): SwapBundle[] =>
  (answer?.Data ?? []).map((bundle, index) => {
    const swaps = bundle?.Swaps ?? [];
    return {
      ...bundle,
      BundleKey: bundle?.BundleKey ?? `${NAMELESS}${index}`,
      Swaps: swaps.every(isDefined) ? swaps.map(withNewerRecords) : [],
    };
  });

const listBundles = (list: SwapList) => (company: OfCompany) =>
  cached(getBundles(list, company), readBundles);

const { PendingMyApprovalAsStaff, PendingMyApprovalAsAdmin } = SwapDisplayStatusType;
const { Approved, AdminRejected, StaffRejected, Invalid } = SwapDisplayStatusType;

/** The past ones are many: nobody asks for them without need. */
function listOfStatus(status: SwapDisplayStatusType): SwapList {
  if ([PendingMyApprovalAsStaff, PendingMyApprovalAsAdmin].includes(status))
    return 'pendingBundles';
  const isOver = [Approved, AdminRejected, StaffRejected, Invalid].includes(status);
  return isOver ? 'historyBundles' : 'pendingOthersBundles';
}

type BundleArgs = OfCompany & { bundleKey: string; status: SwapDisplayStatusType };

/** Without swaps if it can't be read, or may be one that can't. */
async function findBundle({ bundleKey, status, ...company }: BundleArgs) {
  return cached(getBundles(listOfStatus(status), company), (answer) => {
    const [unreadable, whole] = partition(readBundles(answer), ({ Swaps }) => Swaps.length === 0);
    return (
      whole.find(({ BundleKey }) => BundleKey === bundleKey) ??
      unreadable.find(({ BundleKey }) => BundleKey === bundleKey || isNameless(BundleKey)) ??
      null
    );
  });
}

export const swapApi = emptySplitApi.enhanceEndpoints({ addTagTypes: [SWAPS] }).injectEndpoints({
  endpoints: (build) => ({
    /** What waits for this person's decision. */
    swapBundlesPending: build.query<SwapBundle[], OfCompany>({
      queryFn: listBundles('pendingBundles'),
      providesTags: [SWAPS],
    }),
    /** What waits for somebody else's. */
    swapPendingOthersBundles: build.query<SwapBundle[], OfCompany>({
      queryFn: listBundles('pendingOthersBundles'),
      providesTags: [SWAPS],
    }),
    swapHistoryBundles: build.query<SwapBundle[], OfCompany>({
      queryFn: listBundles('historyBundles'),
      providesTags: [SWAPS],
    }),
    /** Both halves of a trade: `swapDetails` answers only one. */
    swapBundle: build.query<SwapBundle | null, BundleArgs>({
      queryFn: findBundle,
      providesTags: [SWAPS],
    }),
    /** Null once the swap is gone. */
    swapDetails: build.query<SwapDetails | null, OfCompany & { requestKey: string }>({
      queryFn: ({ companyKey: CompanyKey, requestKey }) =>
        cached(
          Api._getJson<SwapDetails>(
            `swap/${encodeURIComponent(requestKey)}`,
            { CompanyKey },
            { expects: ['RequestKey'], keepsGaps: false },
          ),
          (swap) => swap && withNewerRecords(swap),
        ),
      providesTags: [SWAPS],
    }),

    swapOptions: build.query<SwapOptions, AssignmentArgs>({
      queryFn: (entry) =>
        cached(
          Api._getJson<SwapOptions>(
            'swap/swapOptions',
            {
              CompanyKey: entry.companyKey,
              TaskKey: entry.taskKey,
              StaffMemberKey: entry.staffMemberKey,
              Date: entry.date,
              ScheduleEntryKey: entry.scheduleEntryKey,
            },
            OF_ASSIGNMENT,
          ),
          (options) => options ?? {},
        ),
      providesTags: [SWAPS],
    }),
    /** Who may take an assignment. */
    swapAllowedStaff: build.query<WithGaps<AllowedSwapStaff>, AllowedStaffArgs>({
      queryFn: ({ companyKey: CompanyKey, scheduleKey, splitDateTime }) =>
        cached(
          Api._getJson<ListOf<AllowedSwapStaff | null>>(
            'swap/skilledStaff',
            { CompanyKey, ScheduleKey: scheduleKey, SplitDateTime: splitDateTime },
            OF_ASSIGNMENT,
          ),
          (answer) => countGaps(answer?.Data, ({ StaffMemberKey }) => StaffMemberKey),
        ),
      providesTags: [SWAPS],
    }),
    swapGetSwapTasksScheduleViews: build.query<
      { items?: { taskKey: string; scheduleViews: EntryScheduleView[] }[] } | null,
      OfCompany & { taskKeys: readonly string[] }
    >({
      query: ({ companyKey, taskKeys }) => ({
        url: '/swapTasksScheduleViews',
        params: { CompanyKey: companyKey, TaskKeys: taskKeys.join(',') },
      }),
      extraOptions: { failureToldBy: 'nobody', keepsGaps: false },
    }),
    /** What it can be traded for: `colleaguesShifts` asks, and the store keeps the days. */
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
      extraOptions: { failureToldBy: 'caller', expects: { lists: ['items'] } },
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
  useSwapBundleQuery,
  useSwapDetailsQuery,
  useSwapOptionsQuery,
  useSwapAllowedStaffQuery,
  useSwapGetSwapTasksScheduleViewsQuery,
} = swapApi;

/** After anything that may have changed a swap, also when nobody knows whether it did. */
export const refreshSwaps = () => swapApi.util.invalidateTags([SWAPS]);
