import 'app/main';
import { navigate, push } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { answerCalls } from 'app/session/testSupport';
import { MARCH, openMarch } from '../testPeriod';
import { openSelfSchedulingPeriod } from './openPeriod';

test.each([
  ['another period', { ...MARCH, key: 'april', scheduleViewKey: 'emergency' }],
  ['the same period', MARCH],
])('a day that was left open on another tab isn’t taken for one of %s', async (_, period) => {
  answerCalls({});
  const { dispatch, getState } = await openMarch();
  const openPages = () =>
    navigationSelectors
      .getOpenRoutes(getState())
      .filter(({ name }) => /^(SelfSchedulingCalendar|SelectAssignmentPage)$/.test(name))
      .map(({ name }) => name);
  await dispatch(push('SelectAssignmentPage'));
  expect(openPages()).toEqual(['SelfSchedulingCalendar', 'SelectAssignmentPage']);

  await dispatch(navigate('Home'));
  dispatch(openSelfSchedulingPeriod(period));
  expect(openPages()).toEqual(['SelfSchedulingCalendar']);
  expect(navigationSelectors.getSelectedDrawerRouteName(getState())).toMatch(/^Home/);
  expect(navigationSelectors.getCurrentRouteName(getState())).toBe('SelfSchedulingCalendar');
});
