import { emptySplitApi, TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import { buildOverrideCompanyHeader } from 'app/session/server';
import type { ScheduleEntryArgs } from './apiTypes';
import type { ScheduleEntryDetailDto } from './entryDetail';

interface LinkedEntryArgs extends ScheduleEntryArgs {
  /** The company that the link leads into, where that is another one. */
  overrideCompanyKey?: string;
}

type EntryAnswer = { item?: ScheduleEntryDetailDto } | null;

/** Whatever changes together with single entries. */
export const ENTRIES = 'ScheduleEntries';

const OF_ENTRY = {
  extraOptions: { ...TOLD_BY_CALLER, keepsGaps: false },
  // What a person may do with an entry changes with everything that they do.
  keepUnusedDataFor: 0,
  providesTags: [ENTRIES],
} as const;

export const entryApi = emptySplitApi.enhanceEndpoints({ addTagTypes: [ENTRIES] }).injectEndpoints({
  endpoints: (build) => ({
    scheduleEntryDetails: build.query<EntryAnswer, ScheduleEntryArgs>({
      query: entryRequest,
      ...OF_ENTRY,
    }),
    scheduleEntryDetailsForQuickLink: build.query<EntryAnswer, LinkedEntryArgs>({
      query: ({ overrideCompanyKey, ...entry }) => ({
        ...entryRequest(entry),
        headers: buildOverrideCompanyHeader(overrideCompanyKey),
      }),
      ...OF_ENTRY,
    }),
  }),
  overrideExisting: false,
});

export const { useScheduleEntryDetailsQuery, useScheduleEntryDetailsForQuickLinkQuery } = entryApi;

/** After a change to an entry that is open, also when nobody knows whether it was made. */
export const refreshScheduleEntries = () => entryApi.util.invalidateTags([ENTRIES]);

function entryRequest(entry: ScheduleEntryArgs) {
  return {
    url: '/schedule/entry',
    params: {
      CompanyKey: entry.companyKey,
      ScheduleEntryKey: entry.scheduleEntryKey,
      TaskKey: entry.taskKey,
      StaffMemberKey: entry.staffMemberKey,
      Date: entry.date,
      IsViewFromQuickLink: entry.isViewFromQuickLink,
      LinkKey: entry.linkKey,
      // The service knows this one by its small letter.
      isOrganizationQuickLink: entry.isOrganizationQuickLink,
      ParentTaskKey: entry.parentTaskKey,
      ParentStaffMemberKey: entry.parentStaffMemberKey,
      TimeZoneId: entry.timeZoneId,
    },
  };
}
