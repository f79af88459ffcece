import { emptySplitApi, TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import type { OfCompany } from 'app/session/companies';
import { asOlderCall } from 'app/session/server';
import type { MarketScheduleAnswer, ScheduleListAnswer } from './answers';
import type {
  FetchScheduleArgs,
  OfDates,
  QuickLinkArgs,
  QuickLinkCollectionAnswer,
  SchedulePeriodDto,
  ScheduleViewScheduleArgs,
  ScheduleViewsAnswer,
  ScheduleViewsByUserAnswer,
  SwapEntriesArgs,
} from './apiTypes';

const ofDates = ({ startDate, endDate }: OfDates) => ({ StartDate: startDate, EndDate: endDate });

/** Without any field it says nothing of the schedules, and not that there are none. */
const LIST_OF_SCHEDULES = { ...TOLD_BY_CALLER, expects: 'record', keepsGaps: 2 } as const;

/**
 * A large schedule holds hundreds of thousands of records. Frozen from outside, the store doesn't walk
 * through them to freeze each; unshared, it doesn't compare them with the answer before.
 */
const asLargeList = {
  extraOptions: TOLD_BY_CALLER,
  transformResponse: (answer: ScheduleListAnswer | null) => answer && Object.freeze(answer),
  structuralSharing: false,
  keepUnusedDataFor: 0,
};

export const scheduleApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    scheduleFetchSchedule: build.query<ScheduleListAnswer | null, FetchScheduleArgs>({
      query: ({ companyKey, scheduleListMode, includeDefaultRoomAssignments, ...dates }) => ({
        url: '/schedule',
        params: {
          CompanyKey: companyKey,
          ...ofDates(dates),
          ScheduleListMode: scheduleListMode,
          IncludeDefaultRoomAssignments: includeDefaultRoomAssignments,
        },
      }),
      ...asLargeList,
    }),
    scheduleGetScheduleViewSchedule: build.query<
      ScheduleListAnswer | null,
      ScheduleViewScheduleArgs
    >({
      query: ({ companyKey, scheduleViewKey, scheduleListMode, ...dates }) => ({
        url: '/schedule/viewSchedule',
        params: {
          CompanyKey: companyKey,
          ScheduleViewKey: scheduleViewKey,
          ...ofDates(dates),
          ScheduleListMode: scheduleListMode,
        },
      }),
      ...asLargeList,
    }),
    scheduleGetQuickLink: build.query<ScheduleListAnswer | null, QuickLinkArgs>({
      query: ({ linkKey, scheduleListMode, timeZoneId, isOrganizationQuickLink, ...dates }) => ({
        url: '/schedule/link',
        params: {
          LinkKey: linkKey,
          ...ofDates(dates),
          ScheduleListMode: scheduleListMode,
          TimeZoneId: timeZoneId,
          IsOrganizationQuickLink: isOrganizationQuickLink,
        },
      }),
      ...asLargeList,
    }),
    swapGetEntries: build.query<ScheduleListAnswer | null, SwapEntriesArgs>({
      query: ({ companyKey, ...dates }) => ({
        url: '/swap/entries',
        params: { CompanyKey: companyKey, ...ofDates(dates) },
      }),
      ...asLargeList,
    }),

    /** What is on offer to everybody, among the person's own assignments. */
    scheduleGetSwapMarketSchedule: build.query<MarketScheduleAnswer | null, SwapEntriesArgs>({
      query: ({ companyKey, startDate, endDate }) =>
        asOlderCall({
          url: '/schedule/swapMarketSchedule',
          params: { CompanyKey: companyKey, DateStart: startDate, DateEnd: endDate },
        }),
      ...asLargeList,
      extraOptions: { ...TOLD_BY_CALLER, expects: { lists: ['Data'] } },
      transformResponse: (answer: MarketScheduleAnswer | null) => answer && Object.freeze(answer),
    }),

    scheduleFetchSchedulePeriods: build.query<
      { items?: SchedulePeriodDto[] },
      OfCompany & { scheduleViewKey?: string }
    >({
      query: ({ companyKey, scheduleViewKey }) => ({
        url: '/schedule/periods',
        params: { CompanyKey: companyKey, ScheduleViewKey: scheduleViewKey },
      }),
      extraOptions: { failureToldBy: 'nobody', keepsGaps: false },
    }),

    scheduleGetScheduleViews: build.query<ScheduleViewsAnswer, OfCompany>({
      query: ({ companyKey }) => ({ url: '/schedule/views', params: { CompanyKey: companyKey } }),
      extraOptions: LIST_OF_SCHEDULES,
    }),
    scheduleGetScheduleViewsByUser: build.query<
      ScheduleViewsByUserAnswer,
      OfCompany & { userKey: string }
    >({
      query: ({ companyKey, userKey }) => ({
        url: '/schedule/scheduleViews',
        params: { CompanyKey: companyKey, UserKey: userKey },
      }),
      extraOptions: LIST_OF_SCHEDULES,
    }),
    scheduleGetQuickLinkCollection: build.query<QuickLinkCollectionAnswer, OfCompany>({
      query: ({ companyKey }) => ({
        url: '/schedule/linkCollection',
        params: { CompanyKey: companyKey },
      }),
      extraOptions: LIST_OF_SCHEDULES,
    }),
  }),
  overrideExisting: false,
});

export const {
  useScheduleGetScheduleViewsQuery,
  useScheduleFetchSchedulePeriodsQuery,
  useScheduleGetScheduleViewsByUserQuery,
  useScheduleGetQuickLinkCollectionQuery,
} = scheduleApi;
