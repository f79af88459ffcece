import { isDateText } from 'app/foundation/dates';
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import {
  convertPascalCaseObjectToCamelCase,
  countGaps,
  type WithGaps,
} from 'app/foundation/records';
import { ENTRIES, type OfDates, pickViewFilters, type ViewFilters } from 'app/schedule/state';
import type { OfCompany } from 'app/session/companies';

/** Both days count. Without an end it goes on. */
export interface OfDays {
  startDate: string;
  endDate?: string | null;
}

/** What a person is to reach in each of its periods. */
export interface ScheduleStaffTarget extends OfDays {
  scheduleStaffTargetKey: number;
  name: string;
  occurrenceRangeType: OccurrenceRangeType;
  /** So many weeks, months or years make a period. */
  occurrenceRangeValue: number;
}

export enum OccurrenceRangeType {
  Weeks = 0,
  Months = 1,
  Years = 2,
}

export interface StaffTargetPeriod extends OfDays {
  /** Its dates, written out. */
  interval: string;
  typeDescription: string;
  /** No value before there is anything to count. */
  staffTarget?: { actualValue?: number | null; mobileTarget?: number | string | null } | null;
}

/** The dates are days, "YYYY-MM-DD". */
interface StaffTargetPeriodsArgs extends OfCompany, OfDates, ViewFilters {
  staffTargetKey: number;
  locationKeys?: string[];
  locationTagKeys?: string[];
  scheduleTabType?: number;
}

const LIST = { failureToldBy: 'caller', expects: 'list' } as const;

/** Home draws them above its shifts: one whose days nobody knows mustn't take those along. */
const readAll = <Row extends OfDays>(answer: (object | null)[]) =>
  countGaps(
    answer.map((row) => row && convertPascalCaseObjectToCamelCase<Row>(row, 2)),
    ({ startDate, endDate }) => isDateText(startDate) && (!endDate || isDateText(endDate)),
  );

const staffTargetsApi = emptySplitApi.enhanceEndpoints({ addTagTypes: [ENTRIES] }).injectEndpoints({
  endpoints: (build) => ({
    scheduleStaffTargetsFetchUserProfileStaffTargets: build.query<
      WithGaps<ScheduleStaffTarget>,
      OfCompany & { userProfileKey?: string }
    >({
      query: ({ companyKey, userProfileKey }) => ({
        url: '/schedule/staffTargets',
        params: { CompanyKey: companyKey, UserProfileKey: userProfileKey },
      }),
      extraOptions: LIST,
      transformResponse: readAll<ScheduleStaffTarget>,
    }),
    scheduleStaffTargetsListScheduleStaffTargetPeriods: build.query<
      StaffTargetPeriod[],
      StaffTargetPeriodsArgs
    >({
      query: (args) => ({
        url: '/schedule/staffTargetPeriod',
        params: {
          CompanyKey: args.companyKey,
          StartDate: args.startDate,
          EndDate: args.endDate,
          ...pickViewFilters(args),
          LocationKeys: args.locationKeys,
          LocationTagKeys: args.locationTagKeys,
          ScheduleTabType: args.scheduleTabType,
          StaffTargetKey: args.staffTargetKey,
        },
      }),
      extraOptions: LIST,
      transformResponse: (answer: (object | null)[]) => readAll<StaffTargetPeriod>(answer).items,
      // A swap or a removal changes what there is.
      providesTags: [ENTRIES],
    }),
  }),
  overrideExisting: false,
});

export const {
  useScheduleStaffTargetsListScheduleStaffTargetPeriodsQuery,
  useScheduleStaffTargetsFetchUserProfileStaffTargetsQuery,
} = staffTargetsApi;
