import { emptySplitApi } from 'app/foundation/emptySplitApi';
import type { OfCompany } from 'app/schedule/state';
import type { FilterGroup } from './filterRecords';

type FilterOptions = { filters?: FilterGroup[] | null } | null;

const asGroups = {
  transformResponse: (answer: FilterOptions) => answer?.filters ?? [],
  extraOptions: { failureToldBy: 'caller' },
} as const;

/** By what lists can be filtered. */
export const filterApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    swapGetTaskSwapFilterOptions: build.query<FilterGroup[], OfCompany>({
      query: ({ companyKey }) => ({
        url: '/swap/filterTaskOptions',
        params: { CompanyKey: companyKey },
      }),
      ...asGroups,
    }),
    /** `includeOpenFilter` is for lists with shifts that nobody has yet. */
    filterGetStaffFilteringOptions: build.query<
      FilterGroup[],
      OfCompany & { includeOpenFilter: boolean }
    >({
      query: ({ companyKey, includeOpenFilter }) => ({
        url: '/filter/filteringStaffOptions',
        params: { CompanyKey: companyKey, IncludeOpenFilter: includeOpenFilter },
      }),
      ...asGroups,
    }),
    filterGetScheduleViewFilteringOptions: build.query<FilterGroup[], OfCompany>({
      query: ({ companyKey }) => ({
        url: '/filter/filterScheduleViewOptions',
        params: { CompanyKey: companyKey },
      }),
      ...asGroups,
    }),
  }),
  overrideExisting: false,
});

export const {
  useSwapGetTaskSwapFilterOptionsQuery,
  useFilterGetStaffFilteringOptionsQuery,
  useFilterGetScheduleViewFilteringOptionsQuery,
} = filterApi;
