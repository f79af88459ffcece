import { emptySplitApi, TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import type { OfCompany } from 'app/session/companies';
import type { FilterGroup } from '../state';

type FilterOptions = { filters?: FilterGroup[] | null } | null;

const asGroups = {
  transformResponse: (answer: FilterOptions) => answer?.filters ?? [],
  extraOptions: { ...TOLD_BY_CALLER, keepsGaps: false },
} as const;

const ofCompany = (url: string) => ({
  query: ({ companyKey }: OfCompany) => ({ url, params: { CompanyKey: companyKey } }),
  ...asGroups,
});

/** By what lists can be filtered. */
const filterApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    swapGetTaskSwapFilterOptions: build.query<FilterGroup[], OfCompany>(
      ofCompany('/swap/filterTaskOptions'),
    ),
    /** For what is offered in return for a shift of the market. */
    swapGetTaskSwapTwoWayFilterOptions: build.query<FilterGroup[], OfCompany>(
      ofCompany('/swap/filterTwoWayTaskOptions'),
    ),
    /** For the shifts on offer. */
    availableShiftsGetTaskSwapFilterOptions: build.query<FilterGroup[], OfCompany>(
      ofCompany('/availableShifts/filterTaskOptions'),
    ),
    filterGetScheduleViewFilteringOptions: build.query<FilterGroup[], OfCompany>(
      ofCompany('/filter/filterScheduleViewOptions'),
    ),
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
  }),
  overrideExisting: false,
});

export const {
  useSwapGetTaskSwapFilterOptionsQuery,
  useSwapGetTaskSwapTwoWayFilterOptionsQuery,
  useAvailableShiftsGetTaskSwapFilterOptionsQuery,
  useFilterGetStaffFilteringOptionsQuery,
  useFilterGetScheduleViewFilteringOptionsQuery,
} = filterApi;
