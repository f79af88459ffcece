import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { FilterType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { HeaderMenuCancelButton, NavigationOptions } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import type { ScreenContext } from 'app/session/navigation';
import { back, getNavParameters } from 'app/session/place';
import { FilterPages } from '../../state';
import {
  useAvailableShiftsGetTaskSwapFilterOptionsQuery,
  useFilterGetScheduleViewFilteringOptionsQuery,
  useFilterGetStaffFilteringOptionsQuery,
  useSwapGetTaskSwapFilterOptionsQuery,
  useSwapGetTaskSwapTwoWayFilterOptionsQuery,
} from '../filterApi';
import { FilterValues } from './FilterValues';
import { filterKinds, shiftTypeTitle } from './filterKinds';

interface FilterValuesParams {
  filterPage?: FilterPages;
  /** What the company calls its shifts on offer. */
  swapMarketDisplayLabel?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    FilterTask: FilterValuesParams;
    FilterStaff: FilterValuesParams;
    FilterScheduleView: FilterValuesParams;
    FilterAvailableShiftType: FilterValuesParams;
  }
}
type FilterValuesScreen = Pick<ScreenContext, 'route'>;

export function FilterTask({ route }: FilterValuesScreen) {
  const { filterPage } = paramsOf(route);
  const useTaskOptions = taskOptions[filterPage];
  return (
    <FilterValues
      filterPage={filterPage}
      kind={filterKinds.task}
      query={useTaskOptions(useOfCompany(), ASKED_ON_OPENING)}
      testPrefix="SwapsFilter"
    />
  );
}

FilterTask.navigationOptions = choiceOptions(filterKinds.task.title);

/** Each list has tasks of its own. */
const taskOptions = {
  [FilterPages.SwapFilter]: useSwapGetTaskSwapFilterOptionsQuery,
  [FilterPages.SwapStaff]: useSwapGetTaskSwapFilterOptionsQuery,
  [FilterPages.SwapTask]: useSwapGetTaskSwapFilterOptionsQuery,
  [FilterPages.SwapMarketMyScheduleFilter]: useAvailableShiftsGetTaskSwapFilterOptionsQuery,
  [FilterPages.SwapMarketCondensedFilter]: useAvailableShiftsGetTaskSwapFilterOptionsQuery,
  [FilterPages.SwapMarketTwoWay]: useSwapGetTaskSwapTwoWayFilterOptionsQuery,
};

export function FilterStaff({ route }: FilterValuesScreen) {
  const { filterPage } = paramsOf(route);
  const question = { ...useOfCompany(), includeOpenFilter: WITH_OPEN_SHIFTS.includes(filterPage) };
  return (
    <FilterValues
      filterPage={filterPage}
      kind={filterKinds.staff}
      query={useFilterGetStaffFilteringOptionsQuery(question, ASKED_ON_OPENING)}
    />
  );
}

FilterStaff.navigationOptions = choiceOptions(filterKinds.staff.title);

/** The lists with shifts that nobody has yet. */
const WITH_OPEN_SHIFTS = [
  FilterPages.SwapMarketCondensedFilter,
  FilterPages.SwapMarketMyScheduleFilter,
];

export function FilterScheduleView({ route }: FilterValuesScreen) {
  return (
    <FilterValues
      filterPage={paramsOf(route).filterPage}
      kind={filterKinds.scheduleView}
      query={useFilterGetScheduleViewFilteringOptionsQuery(useOfCompany(), ASKED_ON_OPENING)}
    />
  );
}

FilterScheduleView.navigationOptions = choiceOptions(filterKinds.scheduleView.title);

/** The company's own settings tell which types there are. */
export function FilterAvailableShiftType({ route }: FilterValuesScreen) {
  const { filterPage, swapMarketDisplayLabel } = paramsOf(route);
  const { SwapMarketSwapTypes: types = [] } = useNavItemsInfoOrThrow();
  const filterValues = types.map((type) => ({ key: type.swapMarketSwapType, label: type.name }));
  const currentData = {
    items: [{ filterType: FilterType.AvailableShiftType, filterValues }],
    missing: 0,
  };
  return (
    <FilterValues
      filterPage={filterPage}
      kind={{ ...filterKinds.shiftType, title: shiftTypeTitle(swapMarketDisplayLabel) }}
      query={{ currentData, isError: false, isFetching: false, refetch() {} }}
    />
  );
}

FilterAvailableShiftType.navigationOptions = (context: ScreenContext) =>
  choiceOptions(shiftTypeTitle(paramsOf(context.route).swapMarketDisplayLabel))(context);

function useOfCompany() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  return { companyKey };
}

function paramsOf(route: ScreenContext['route']) {
  const params = getNavParameters<FilterValuesParams>(route);
  return { filterPage: FilterPages.SwapMarketMyScheduleFilter, ...params };
}

function choiceOptions(title: string) {
  return (context: ScreenContext) => ({
    ...NavigationOptions(title)(context),
    headerLeft: () => <CancelButton />,
  });
}

function CancelButton() {
  const dispatch = useThunkDispatch();
  return <HeaderMenuCancelButton onPress={() => dispatch(back())} />;
}
