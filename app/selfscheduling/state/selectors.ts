/*
 * Reads the self-scheduling part of the state, so that screens and hooks needn't know its shape.
 * Many selectors hand out a field as it is stored. Others combine several: whether a page may
 * fetch depends on the company's navigation, the lock and the current route, and the limits of the
 * period compare its dates with the selected day.
 */
import { DozaraDate } from 'app/foundation/dates';
import type { RootState } from 'app/foundation/state';
import { getIsShowingBlockScreen } from 'app/session/auth';
import { isSelfSchedulingEnabled } from 'app/session/navItems';
import { navigationSelectors } from 'app/session/place';

const getSelfScheduling = (state: RootState) => state.selfScheduling;

const getSelectedSelfSchedulingPeriod = (state: RootState) =>
  getSelfScheduling(state).selectedSelfSchedulingPeriod;
const getSelectAssignmentDay = (state: RootState) => getSelfScheduling(state).selectedDay;

/** Nothing is asked, and nothing asked again, for a page that nobody sees: covered, locked or asleep. */
const shouldFetchSelfSchedulingEndpointWhenAnyRoutesVisible = (
  state: RootState,
  routeNames: readonly string[],
) =>
  isSelfSchedulingEnabled(state) &&
  !getIsShowingBlockScreen(state) &&
  routeNames.includes(navigationSelectors.getCurrentRouteName(state) ?? '');

export const selfSchedulingSelectors = {
  getSelectedSelfSchedulingPeriod,
  getSelectAssignmentDay,
  getSelectedQuickSelectOption: (state: RootState) =>
    getSelfScheduling(state).selectedQuickSelectOption,
  getPersonalCalendars: (state: RootState) => getSelfScheduling(state).personalCalendars,
  getSelectedPersonalCalendar: (state: RootState) =>
    getSelfScheduling(state).selectedPersonalCalendar,
  getEventsLoading: (state: RootState) => getSelfScheduling(state).eventsLoading,
  // Undefined is not the same as an empty list: it means that no events were set, while an empty
  // list was read and holds none.
  getAllEvents: (state: RootState) => getSelfScheduling(state).calendarEvents,
  getEventsDrawerOpen: (state: RootState) => getSelfScheduling(state).eventsDrawerOpen,

  /** What is being claimed or given back: until its answer, nothing else can be. */
  getRunningClaim(state: RootState) {
    const { claim } = getSelfScheduling(state);
    // A claim stays in the state after its end. One that was granted is undefined here, but
    // getLatestClaim still returns it.
    return claim?.at === 'asked' ? claim : undefined;
  },
  getLatestClaim: (state: RootState) => getSelfScheduling(state).claim,

  shouldFetchSelfSchedulingEndpointWhenAnyRoutesVisible,
  // Passes its one name as a list, so that both selectors keep to the same conditions.
  shouldFetchSelfSchedulingEndpointWhenRouteVisible: (state: RootState, routeName: string) =>
    shouldFetchSelfSchedulingEndpointWhenAnyRoutesVisible(state, [routeName]),

  // True when the day after the selected one lies outside: for a period that ends on March 31, on
  // the 31st but not on the 30th. Without a period there is no next day, which is true as well.
  isNextDayOutOfSelectedPeriodRange(state: RootState): boolean {
    const period = getSelectedSelfSchedulingPeriod(state);
    return (
      !period || new DozaraDate(period.endDate).isSameDayOrBefore(getSelectAssignmentDay(state))
    );
  },
  // The mirror of it: for a period from March 1, true on the 1st and false on the 2nd. Days are
  // compared, so the time within the selected day doesn't matter.
  isPreviousDayOutOfSelectedPeriodRange(state: RootState): boolean {
    const period = getSelectedSelfSchedulingPeriod(state);
    return (
      !period || new DozaraDate(period.startDate).isSameDayOrAfter(getSelectAssignmentDay(state))
    );
  },
};
