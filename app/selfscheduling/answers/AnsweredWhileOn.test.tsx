import { act, cleanup, render, screen } from '@testing-library/react';
import { navigationApi } from 'app/session/navItems';
import { answerCalls, json } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { SelfSchedulingCalendarTargets } from '../targets/SelfSchedulingCalendarTargets';
import { openMarch } from '../testPeriod';

afterEach(cleanup);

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

test('a target that can’t be shown leaves the others', async () => {
  const store = await openMarch('SelfSchedulingCalendarTargets');
  const target = { key: 'hours', name: 'Night hours', staffTarget: { mobileTarget: 40 } };
  answerCalls({ 'GET /selfscheduling/staffTargets': () => json({ items: [{}, target] }) });
  render(
    <Provider store={store}>
      <SelfSchedulingCalendarTargets />
    </Provider>,
  );
  expect(await screen.findByText('Night hours')).toBeDefined();
  expect(screen.getByText("Something here can't be shown.")).toBeDefined();
});
