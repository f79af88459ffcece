import { lazy } from 'app/session/navigation/screens';

const FilterPage = lazy(() => import('./FilterPage'), 'FilterPage');

const loadChoices = () => import('./filterValueScreens');

/** Wherever a list stands that can be filtered: elsewhere the Swaps tab would take over. */
export const filterScreens = {
  SwapFilter: FilterPage,
  FilterTask: lazy(loadChoices, 'FilterTask'),
  FilterStaff: lazy(loadChoices, 'FilterStaff'),
  FilterScheduleView: lazy(loadChoices, 'FilterScheduleView'),
  FilterAvailableShiftType: lazy(loadChoices, 'FilterAvailableShiftType'),
};
