import { isDateText } from 'app/foundation/dates';
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { countGaps, type WithGaps } from 'app/foundation/records';
import type { AppDispatch, AppThunk } from 'app/foundation/state';
import { pickViewFilters, setSelfSchedulingPeriods, type ViewFilters } from 'app/schedule/state';
import { getSelectedCompany, type OfCompany } from 'app/session/companies';
import { getLinkedStaffMember } from 'app/session/users';
import type {
  PeriodAvailability,
  PlannedAssignmentsDay,
  QuickSelectOptionList,
  SelfSchedulingActionResult,
  SelfSchedulingAssignments,
  SelfSchedulingPeriod,
  SelfSchedulingStaffTarget,
  SelfSchedulingTasks,
} from './state';

interface OfPeriod extends OfCompany {
  schedulePeriodKey: string;
}

/** Times of day, such as "7:00" and "19:30". */
interface ShiftTimes {
  startTime?: string;
  endTime?: string;
}

interface OfStaffMember extends OfCompany {
  staffMemberKey?: string;
}

interface StaffTargetArgs extends OfPeriod, ViewFilters {
  isMobileNurseStaffTargetsEnabled?: boolean;
  includeUnpublishedTasks?: boolean;
}

interface Change extends OfCompany {
  scheduleViewKey: string;
  scheduleViewPeriodKey: string;
  /** "YYYY-MM-DD" */
  date: string;
}

type ClaimArgs = Change & ShiftTimes & { taskKey: string };
type CancelArgs = Change & { scheduleEntryKey: string };

const ofPeriod = ({ companyKey, schedulePeriodKey }: OfPeriod) => ({
  CompanyKey: companyKey,
  SchedulePeriodKey: schedulePeriodKey,
});

const ofChange = (args: Change) => ({
  CompanyKey: args.companyKey,
  ScheduleViewKey: args.scheduleViewKey,
  Date: args.date,
  ScheduleViewPeriodKey: args.scheduleViewPeriodKey,
});

/** The screens tell why nothing is there, and whoever claims tells what became of it. */
const withFields = (...expects: string[]) => ({ expects, failureToldBy: 'caller' }) as const;
const withLists = (...lists: string[]) =>
  ({ expects: { lists }, failureToldBy: 'caller' }) as const;
/** Done is `{}`. */
const ANY_RECORD = withFields();

const hasItsDates = (period: SelfSchedulingPeriod) =>
  [period.startDate, period.endDate, period.releaseDateTime, period.lockDateTime].every(isDateText);

/** Where nothing is planned, no task needs to be named. */
const readTasks = <Answer extends { tasks?: SelfSchedulingTasks | null }>(answer: Answer) => ({
  ...answer,
  tasks: answer.tasks ?? {},
});

/** Menus, tabs and the banner on Home go by them, whoever asked. */
const keepPeriods =
  ({ companyKey, staffMemberKey }: OfStaffMember, periods: SelfSchedulingPeriod[]): AppThunk =>
  (dispatch, getState) => {
    const isSelected =
      getSelectedCompany(getState())?.CompanyKey === companyKey &&
      getLinkedStaffMember(getState())?.StaffMemberKey === staffMemberKey;
    if (isSelected) dispatch(setSelfSchedulingPeriods(periods));
  };

/**
 * Nothing is sent in a body, not even by what changes something. No answer has a tag: those on screen are
 * asked for again after each claim, and those of covered pages once they are seen again (`useInView`).
 */
export const selfschedulingApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    selfSchedulingFetchSelfSchedulingPeriodsForStaffMember: build.query<
      WithGaps<SelfSchedulingPeriod>,
      OfStaffMember
    >({
      query: ({ companyKey, staffMemberKey }) => ({
        url: '/selfscheduling/scheduleperiods',
        params: { CompanyKey: companyKey, StaffMemberKey: staffMemberKey },
      }),
      extraOptions: withLists('items'),
      transformResponse({ items }: { items: (SelfSchedulingPeriod | null)[] }) {
        // Home and the menus sort them before any row can say that it's damaged.
        const periods = countGaps(items, hasItsDates);
        return {
          ...periods,
          items: periods.items.map((period) => ({
            ...period,
            scheduleViewAbbreviation: period.scheduleViewAbbreviation ?? '',
          })),
        };
      },
      async onQueryStarted(person, { dispatch, queryFulfilled }) {
        const answer = await queryFulfilled.catch(() => undefined);
        if (answer) (dispatch as AppDispatch)(keepPeriods(person, answer.data.items));
      },
    }),
    selfSchedulingFetchSelfSchedulingPeriodDetail: build.query<
      { item: SelfSchedulingPeriod },
      OfCompany & { scheduleViewPeriodKey: string }
    >({
      query: ({ companyKey, scheduleViewPeriodKey }) => ({
        url: '/selfscheduling/scheduleperiod',
        params: { CompanyKey: companyKey, ScheduleViewPeriodKey: scheduleViewPeriodKey },
      }),
      extraOptions: withFields('item'),
    }),

    selfSchedulingListAvailability: build.query<
      PeriodAvailability,
      OfPeriod & ShiftTimes & { taskKey?: string }
    >({
      query: ({ taskKey, startTime, endTime, ...period }) => ({
        url: '/selfscheduling/availability',
        params: {
          ...ofPeriod(period),
          TaskKey: taskKey,
          StartTime: startTime,
          EndTime: endTime,
        },
      }),
      extraOptions: withFields('items'),
    }),
    selfSchedulingFetchScheduleAssignments: build.query<
      SelfSchedulingAssignments,
      OfCompany & { scheduleViewPeriodKey: string }
    >({
      query: ({ companyKey, scheduleViewPeriodKey }) => ({
        url: '/selfscheduling/scheduleassignments',
        params: { CompanyKey: companyKey, ScheduleViewPeriodKey: scheduleViewPeriodKey },
      }),
      extraOptions: withLists('assignments'),
      transformResponse: readTasks<SelfSchedulingAssignments>,
    }),
    selfSchedulingListPlannedAssignments: build.query<
      PlannedAssignmentsDay,
      /** `date` as `formatAsShortDate` writes it. */
      OfPeriod & { date: string; scheduleViewKey: string }
    >({
      query: ({ date, scheduleViewKey, ...period }) => ({
        url: '/selfscheduling/plannedassignments',
        params: { ...ofPeriod(period), Date: date, ScheduleViewKey: scheduleViewKey },
      }),
      extraOptions: withLists('items', 'assignmentOptions'),
      transformResponse: readTasks<PlannedAssignmentsDay>,
      // A day that is opened again would show the boxes as they were before the last tap, for another one.
      keepUnusedDataFor: 0,
    }),
    selfSchedulingListQuickSelectOptions: build.query<QuickSelectOptionList, OfPeriod>({
      query: (period) => ({
        url: '/selfscheduling/quickselectoptions',
        params: ofPeriod(period),
      }),
      extraOptions: withLists('items'),
      transformResponse: readTasks<QuickSelectOptionList>,
    }),
    selfSchedulingFetchSelfSchedulingStaffTargets: build.query<
      { items: SelfSchedulingStaffTarget[] },
      StaffTargetArgs
    >({
      query: (args) => ({
        url: '/selfscheduling/staffTargets',
        params: {
          ...ofPeriod(args),
          ...pickViewFilters(args),
          IsMobileNurseStaffTargetsEnabled: args.isMobileNurseStaffTargetsEnabled,
          IncludeUnpublishedTasks: args.includeUnpublishedTasks,
        },
      }),
      extraOptions: { ...withLists('items'), keepsGaps: false },
    }),

    selfSchedulingClaimAssignment: build.mutation<SelfSchedulingActionResult, ClaimArgs>({
      query: (args) => ({
        url: '/selfscheduling/claim',
        method: 'POST',
        params: {
          ...ofChange(args),
          TaskKey: args.taskKey,
          StartTime: args.startTime,
          EndTime: args.endTime,
        },
      }),
      extraOptions: ANY_RECORD,
    }),
    selfSchedulingCancel: build.mutation<SelfSchedulingActionResult, CancelArgs>({
      query: (args) => ({
        url: '/selfscheduling/cancel',
        method: 'POST',
        params: { ...ofChange(args), ScheduleEntryKey: args.scheduleEntryKey },
      }),
      extraOptions: ANY_RECORD,
    }),
  }),
  overrideExisting: false,
});

export const {
  useSelfSchedulingFetchSelfSchedulingPeriodDetailQuery,
  useSelfSchedulingFetchSelfSchedulingPeriodsForStaffMemberQuery,
} = selfschedulingApi;
