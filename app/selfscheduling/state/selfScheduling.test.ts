/*
 * Tests the selectors and the reducer of self-scheduling. Where an answer also depends on the
 * route, the lock or the company's navigation, a whole store is opened on March; clearing is
 * tested by passing actions straight to the reducer.
 */
import { DozaraDate } from 'app/foundation/dates';
import { setBlockScreenState } from 'app/session/auth';
import { navigationApi } from 'app/session/navItems';
import { navigate } from 'app/session/navigation';
import { MARCH, openMarch } from '../testPeriod';
import { selfSchedulingSelectors } from './selectors';
import { initialState, selfSchedulingActions, selfSchedulingReducer } from './selfScheduling';

const {
  isNextDayOutOfSelectedPeriodRange,
  isPreviousDayOutOfSelectedPeriodRange,
  shouldFetchSelfSchedulingEndpointWhenRouteVisible: isSeen,
} = selfSchedulingSelectors;

// The first and the last day of March with their inner neighbours: each limit holds on its own
// edge and is gone one day further in.
test.each([
  ['2026-03-01', true, false],
  ['2026-03-02', false, false],
  ['2026-03-30', false, false],
  ['2026-03-31', false, true],
])('on %s the period ends before it: %s, after it: %s', async (day, isFirst, isLast) => {
  const store = await openMarch();
  // Whatever the time of day: pages may come by a tap at any hour.
  const date = new DozaraDate(`${day}T23:30:00`);
  store.dispatch(selfSchedulingActions.setSelectAssignmentDay(date));
  expect(isPreviousDayOutOfSelectedPeriodRange(store.getState())).toBe(isFirst);
  expect(isNextDayOutOfSelectedPeriodRange(store.getState())).toBe(isLast);
});

test('without a period there is no day to go to', async () => {
  const store = await openMarch();
  // The action asks for a period by its type, and the cast lets undefined through.
  store.dispatch(selfSchedulingActions.selectSelfSchedulingPeriod(undefined as never));
  expect(isPreviousDayOutOfSelectedPeriodRange(store.getState())).toBe(true);
  expect(isNextDayOutOfSelectedPeriodRange(store.getState())).toBe(true);
});

test('a page is asked for only while it is seen', async () => {
  const store = await openMarch('SelfSchedulingCalendar');
  // Asks about both routes at once, so that one list shows which page would fetch and that the
  // other wouldn't.
  const seen = () =>
    ['SelfSchedulingCalendar', 'SelfSchedulingCalendarTargets'].filter((name) =>
      isSeen(store.getState(), name),
    );
  expect(seen()).toEqual(['SelfSchedulingCalendar']);

  await store.dispatch(navigate('SelfSchedulingCalendarTargets'));
  expect(seen()).toEqual(['SelfSchedulingCalendarTargets']);

  // The lock leaves the route alone: once it's lifted, the same page is seen again.
  store.dispatch(setBlockScreenState(true));
  expect(seen()).toEqual([]);
  store.dispatch(setBlockScreenState(false));
  expect(seen()).toHaveLength(1);

  const companyKey = 'north';
  // An empty navigation turns self-scheduling off for the company. The route is still the current
  // one, but its page no longer fetches.
  await store.dispatch(
    navigationApi.util.upsertQueryData('navigationFetchNavigation', { companyKey }, {}),
  );
  expect(seen()).toEqual([]);
});

test('clearing one choice leaves the others', () => {
  const { selectSelfSchedulingPeriod, ...actions } = selfSchedulingActions;
  const option = { quickSelectOptionKey: 'day' } as never;
  // Fills three fields one after the other, so that each clearing below has others that it could
  // wrongly touch.
  const chosen = [
    selectSelfSchedulingPeriod(MARCH),
    actions.setSelectedQuickSelectOption(option),
    actions.setPersonalCalendars([]),
  ].reduce(selfSchedulingReducer, initialState);

  const cleared = selfSchedulingReducer(chosen, actions.resetSelectedQuickSelectOption());
  expect(cleared).toEqual({ ...chosen, selectedQuickSelectOption: undefined });
  const forgotten = selfSchedulingReducer(chosen, actions.setPersonalCalendars());
  expect(forgotten).toEqual({ ...chosen, personalCalendars: undefined });
  // toBe asks for the very same object: an action of another part of the state must not make a new
  // one.
  expect(selfSchedulingReducer(chosen, { type: 'SET_SCHEDULE' })).toBe(chosen);
});
