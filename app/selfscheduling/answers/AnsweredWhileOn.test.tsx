import { act, render, screen } from '@testing-library/react';
import { navigationApi } from 'app/session/navItems';
import { answerCalls } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { SelfSchedulingCalendarTargets } from '../targets/SelfSchedulingCalendarTargets';
import { openMarch } from '../testPeriod';

test('nobody waits for an answer that isn’t asked for any more', async () => {
  const store = await openMarch('SelfSchedulingCalendarTargets');
  answerCalls({ 'GET /selfscheduling/staffTargets': () => new Promise(() => {}) });
  render(
    <Provider store={store}>
      <SelfSchedulingCalendarTargets />
    </Provider>,
  );
  expect(screen.getByRole('progressbar')).toBeDefined();
  const company = { companyKey: 'north' };
  const rights = { isScheduledUser: true };
  await act(async () => {
    const { upsertQueryData } = navigationApi.util;
    store.dispatch(upsertQueryData('navigationFetchNavigation', company, rights));
  });
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(screen.getByText('Self Scheduling Unavailable')).toBeDefined();
});
