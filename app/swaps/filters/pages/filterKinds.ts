import { FilterType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { isScheduleViewsEnabled, useNavItemsInfoOrThrow } from 'app/session/navItems';
import { useMarketName } from '../../market/marketName';
import { FilterPages } from '../../state';
import type { ChosenTypes } from '../chosenValues';

/** What a list can be filtered by: a row of the filter's page, which leads to a page to choose on. */
export interface FilterKind extends ChosenTypes {
  title: string;
  screen: 'FilterScheduleView' | 'FilterStaff' | 'FilterTask' | 'FilterAvailableShiftType';
  /** In the test identifiers of what is chosen. */
  testName: string;
}

export const filterKinds = {
  scheduleView: {
    title: 'Schedule View',
    screen: 'FilterScheduleView',
    testName: 'Schedule',
    type: FilterType.ScheduleView,
  },
  staff: {
    title: 'Staff',
    screen: 'FilterStaff',
    testName: 'Staff',
    type: FilterType.Staff,
    tagType: FilterType.StaffTag,
  },
  task: {
    title: 'Task',
    screen: 'FilterTask',
    testName: 'Task',
    type: FilterType.Task,
    tagType: FilterType.TaskTag,
  },
  shiftType: {
    title: 'Available Shifts Type',
    screen: 'FilterAvailableShiftType',
    testName: 'AvaiableShiftType',
    type: FilterType.AvailableShiftType,
  },
} as const satisfies Record<string, FilterKind>;

/** Nothing but a shift on offer has a type. */
const LISTS_OF_OFFERS = [
  FilterPages.SwapMarketMyScheduleFilter,
  FilterPages.SwapMarketCondensedFilter,
];

/** What the company has, and the list knows of its rows. */
export function useFilterKinds(page: FilterPages): FilterKind[] {
  const { scheduleView, staff, task, shiftType } = filterKinds;
  const hasViews = useAppSelector(isScheduleViewsEnabled);
  const { SwapMarketSwapTypes: types = [] } = useNavItemsInfoOrThrow();
  const market = useMarketName();
  // What one offers for a shift is one's own, and on offer nowhere else.
  const isOwnOnly = page === FilterPages.SwapMarketTwoWay;
  const hasTypes = types.length > 1 && LISTS_OF_OFFERS.includes(page);
  return [
    ...(hasViews ? [scheduleView] : []),
    ...(isOwnOnly ? [] : [staff]),
    task,
    ...(hasTypes ? [{ ...shiftType, title: shiftTypeTitle(market) }] : []),
  ];
}

/** Companies name the market of their shifts themselves. */
export const shiftTypeTitle = (market = 'Available Shifts') => `${market} Type`;
