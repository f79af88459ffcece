import { emptySplitApi, TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import { countGaps, type WithGaps } from 'app/foundation/records';
import type { OfCompany } from 'app/session/companies';
import type { FilterGroup } from '../state';

type Nullable<Items> = Items extends readonly (infer Item)[] ? (Item | null)[] : never;
type GroupAnswer = Omit<FilterGroup, 'filterValues'> & {
  filterValues?: Nullable<FilterGroup['filterValues']>;
};
type FilterOptions = { filters?: (GroupAnswer | null)[] | null } | null;

const asGroups = {
  transformResponse: readGroups,
  extraOptions: { ...TOLD_BY_CALLER, keepsGaps: 2 },
} as const;

/** `missing` counts values of all groups. */
function readGroups(answer: FilterOptions): WithGaps<FilterGroup> {
  const groups = countGaps(answer?.filters);
  const read = groups.items.map(({ filterType, filterValues }) => ({
    filterType,
    ...countGaps(filterValues, ({ label }) => label),
  }));
  return {
    items: read.map(({ filterType, items }) => ({ filterType, filterValues: items })),
    missing: read.reduce((sum, { missing }) => sum + missing, groups.missing),
  };
}

const ofCompany = (url: string) => ({
  query: ({ companyKey }: OfCompany) => ({ url, params: { CompanyKey: companyKey } }),
  ...asGroups,
});

/** By what lists can be filtered. */
const filterApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    swapGetTaskSwapFilterOptions: build.query<WithGaps<FilterGroup>, OfCompany>(
      ofCompany('/swap/filterTaskOptions'),
    ),
    /** For what is offered in return for a shift of the market. */
    swapGetTaskSwapTwoWayFilterOptions: build.query<WithGaps<FilterGroup>, OfCompany>(
      ofCompany('/swap/filterTwoWayTaskOptions'),
    ),
    /** For the shifts on offer. */
    availableShiftsGetTaskSwapFilterOptions: build.query<WithGaps<FilterGroup>, OfCompany>(
      ofCompany('/availableShifts/filterTaskOptions'),
    ),
    filterGetScheduleViewFilteringOptions: build.query<WithGaps<FilterGroup>, OfCompany>(
      ofCompany('/filter/filterScheduleViewOptions'),
    ),
    /** `includeOpenFilter` is for lists with shifts that nobody has yet. */
    filterGetStaffFilteringOptions: build.query<
      WithGaps<FilterGroup>,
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
