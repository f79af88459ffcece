import { emptySplitApi, TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import {
  convertPascalCaseObjectToCamelCase,
  countGaps,
  type WithGaps,
} from 'app/foundation/records';
import type { RequestStatusType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { ENTRIES, type OfDates } from 'app/schedule/state';
import type { OfCompany } from 'app/session/companies';
import { Api, asOlderCall, cached } from 'app/session/server';
import type { ActionNeededAnswer } from './lists/answers';
import type { ListedRequest } from './lists/listedRequest';
import {
  type ActionNeeded,
  projectRequestHistory,
  projectRequestWithChangeLogList,
  type RequestsSent,
} from './lists/requestProjections';
import { readTaskFilterOptions, type TaskFilterOption } from './making/taskFilter/taskFilter';
import { projectRecordWithTask } from './recordWithTask';
import type {
  RequestConfig,
  RequestDetailsData,
  RequestLimit,
  RequestListItem,
  RequestTask,
  ScheduleView,
  StaffMember,
} from './state';
import { REQUESTS } from './taggedApi';

interface RequestTasksArgs extends OfCompany, Partial<OfDates> {
  staffMemberKey?: string;
  taskKey?: string;
}

interface RequestDetailsArgs extends OfCompany {
  requestKey: string;
  notificationCenterItemType?: number;
  /** The quick link that leads to it, and the company into which that leads. */
  linkKey?: string;
  linkCompanyKey?: string;
  isOrganizationQuickLink?: boolean;
}

type ListOf<Item> = { Data?: Item[] | null };

/** Taken for an answer, the "{}" of a failing service would say that nothing is there. */
const NOT_EMPTY = { expects: 'record' } as const;

const tasksParams = (args: RequestTasksArgs) => ({
  CompanyKey: args.companyKey,
  StartDate: args.startDate,
  EndDate: args.endDate,
  StaffMemberKey: args.staffMemberKey,
  TaskKey: args.taskKey,
});

/** The lists and screens of schedule views know them in camelCase. */
const withCamelCaseViews = (details: RequestDetailsData | null) =>
  details && {
    ...details,
    ScheduleViews: details.ScheduleViews?.map((view) =>
      convertPascalCaseObjectToCamelCase<ScheduleView>(view),
    ),
  };

/** With a null for each request that the service couldn't make. */
export async function askForHistory(CompanyKey: string) {
  const answer = await Api._getJson<ListOf<RequestListItem | null>>(
    'request/history',
    { CompanyKey, IncludeWaitlistRequests: true },
    NOT_EMPTY,
  );
  return answer?.Data ?? [];
}

export const requestApi = emptySplitApi
  .enhanceEndpoints({ addTagTypes: [REQUESTS, ENTRIES] })
  .injectEndpoints({
    endpoints: (build) => ({
      /** What the company lets people do with requests. */
      requestGetRequestConfig: build.query<RequestConfig, OfCompany>({
        queryFn: ({ companyKey: CompanyKey }) =>
          cached(
            Api._getJson<RequestConfig>('request/config', { CompanyKey }),
            (config) => config ?? {},
          ),
      }),
      /** For whom the person may ask. */
      requestGetRequestableStaff: build.query<WithGaps<StaffMember>, OfCompany>({
        queryFn: ({ companyKey: CompanyKey }) =>
          cached(
            Api._getJson<ListOf<StaffMember | null>>('request/staff', { CompanyKey }, NOT_EMPTY),
            (answer) => countGaps(answer?.Data, (staff) => staff.StaffMemberKey),
          ),
      }),
      /** What this staff member can ask for; on the days given, where there are some. */
      requestGetTasks: build.query<WithGaps<RequestTask>, RequestTasksArgs>({
        query: (args) => ({ url: '/request/tasks', params: tasksParams(args) }),
        transformResponse: ({ items }: { items: (object | null)[] }) =>
          countGaps(
            items.map((item) => item && projectRecordWithTask<RequestTask>(item)),
            ({ Task }) => Task,
          ),
        extraOptions: { ...TOLD_BY_CALLER, expects: { lists: ['items'] } },
      }),
      /** The same task as it is on one day: its rules may differ from those on others. */
      requestGetTask: build.query<RequestTask, RequestTasksArgs & { hasRequestForms: boolean }>({
        query: ({ hasRequestForms, ...args }) =>
          hasRequestForms
            ? { url: '/request/fetchTask', params: tasksParams(args) }
            : asOlderCall({ url: '/request/task', params: tasksParams(args) }),
        transformResponse: (answer: object) => projectRecordWithTask<RequestTask>(answer),
        extraOptions: { ...TOLD_BY_CALLER, expects: 'record', keepsGaps: false },
      }),
      /** By what those tasks can be narrowed down. */
      requestGetRequestFilterOptions: build.query<TaskFilterOption[], OfCompany>({
        query: (params) => ({ url: '/request/filterOptions', params }),
        transformResponse: readTaskFilterOptions,
        extraOptions: { ...TOLD_BY_CALLER, keepsGaps: false },
      }),
      requestGetScheduleViews: build.query<
        ScheduleView[],
        OfCompany & { taskKey: string; staffMemberKey: string }
      >({
        query: ({ companyKey, taskKey, staffMemberKey }) => ({
          url: '/request/scheduleViews',
          params: { CompanyKey: companyKey, TaskKey: taskKey, StaffMemberKey: staffMemberKey },
        }),
        transformResponse: (answer: { items?: ScheduleView[] | null } | null) =>
          answer?.items ?? [],
        extraOptions: { ...TOLD_BY_CALLER, keepsGaps: false },
      }),

      /** What waits for the person's decision. */
      requestListActionNeeded: build.query<ActionNeeded, OfCompany>({
        query: ({ companyKey }) => ({
          url: '/request/actionNeededWithChangeLog',
          params: { CompanyKey: companyKey, AdminApproval: true },
        }),
        transformResponse: (answer: ActionNeededAnswer | null) =>
          projectRequestWithChangeLogList(answer),
        // Nobody shall decide about a ticket of which they see only a part.
        extraOptions: { ...TOLD_BY_CALLER, ...NOT_EMPTY, keepsGaps: 2 },
        providesTags: [REQUESTS],
      }),
      /** The person's own requests, the latest days first. */
      requestListRequestHistory: build.query<RequestsSent, OfCompany>({
        queryFn: ({ companyKey }) => cached(askForHistory(companyKey), projectRequestHistory),
        providesTags: [REQUESTS],
      }),
      requestListRequestLimits: build.query<WithGaps<RequestLimit>, OfCompany>({
        queryFn: ({ companyKey: CompanyKey }) =>
          cached(
            Api._getJson<ListOf<RequestLimit | null>>('request/limits', { CompanyKey }, NOT_EMPTY),
            (answer) => countGaps(answer?.Data, (limit) => limit.RequestLimitName),
          ),
        providesTags: [REQUESTS],
      }),
      /** Null once the request is gone. */
      requestGetRequestDetails: build.query<RequestDetailsData | null, RequestDetailsArgs>({
        queryFn: ({ companyKey, linkKey, linkCompanyKey, ...args }) =>
          cached(
            Api._getJson<RequestDetailsData>(
              'request',
              {
                CompanyKey: companyKey,
                RequestKey: args.requestKey,
                NotificationCenterItemType: args.notificationCenterItemType,
                LinkKey: linkKey,
                IsOrganizationQuickLink: args.isOrganizationQuickLink,
              },
              {
                overrideCompanyKey: (linkKey && linkCompanyKey) || companyKey,
                expects: ['RequestKey', 'Task', 'StaffMember'],
                keepsGaps: false,
              },
            ),
            withCamelCaseViews,
          ),
        providesTags: [REQUESTS],
      }),
    }),
    overrideExisting: false,
  });

export const {
  useRequestGetRequestConfigQuery,
  useRequestGetRequestableStaffQuery,
  useRequestGetTasksQuery,
  useRequestGetRequestFilterOptionsQuery,
  useRequestGetScheduleViewsQuery,
  useRequestListActionNeededQuery,
  useRequestListRequestHistoryQuery,
  useRequestListRequestLimitsQuery,
  useRequestGetRequestDetailsQuery,
} = requestApi;

/**
 * After anything that may have changed a request, also when nobody knows whether it did. The screen of a
 * shift tells whether somebody asks to be taken off it.
 */
export const refreshRequests = () => requestApi.util.invalidateTags([REQUESTS, ENTRIES]);

/**
 * Until the lists have been asked for again: nobody shall open what is decided already, nor read in their history that
 * it still waits.
 */
export const showDecided =
  (
    companyKey: string,
    isIt: (row: ListedRequest) => boolean,
    /** Left out: others go on with it. */
    status?: RequestStatusType,
  ): AppThunk =>
  (dispatch) => {
    const { updateQueryData } = requestApi.util;
    dispatch(
      updateQueryData('requestListActionNeeded', { companyKey }, (list) => {
        list.Data = list.Data.filter((row) => !isIt(row));
      }),
    );
    if (status === undefined) return;
    dispatch(
      updateQueryData('requestListRequestHistory', { companyKey }, (list) => {
        for (const row of list.Data) if (isIt(row)) row.RequestStatus = status;
      }),
    );
  };
