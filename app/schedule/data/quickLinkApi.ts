import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { buildOverrideCompanyHeader } from 'app/session/server';
import { entryRequest } from './api';
import type { ScheduleEntryArgs } from './apiTypes';
import type { ScheduleEntryDetailDto } from './entryDetail';

interface LinkedEntryArgs extends ScheduleEntryArgs {
  /** The company that the link leads into, where that is another one. */
  overrideCompanyKey?: string;
}

export const quickLinkApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    scheduleEntryDetailsForQuickLink: build.query<
      { item?: ScheduleEntryDetailDto } | null,
      LinkedEntryArgs
    >({
      query: ({ overrideCompanyKey, ...entry }) => ({
        ...entryRequest(entry),
        headers: buildOverrideCompanyHeader(overrideCompanyKey),
      }),
      extraOptions: { failureToldBy: 'caller' },
      keepUnusedDataFor: 0,
    }),
  }),
  overrideExisting: false,
});

export const { useScheduleEntryDetailsForQuickLinkQuery } = quickLinkApi;
