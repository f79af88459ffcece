import { act, render, screen, waitFor } from '@testing-library/react';
import { eventEmitter, RESUME_COMPLETE_EVENT } from 'app/foundation/appEvents';
import { secondTap } from 'app/kit';
import { getSelfSchedulingPeriods } from 'app/schedule/state';
import { selectMyCompany } from 'app/session/companies';
import { navigationApi } from 'app/session/navItems';
import { RouteKey } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { answerCalls, json } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { MARCH, openMarch } from '../testPeriod';
import { OpenSchedulingReminder } from './OpenSchedulingReminder';
import { SelfScheduling } from './SelfScheduling';

const PERIODS = 'GET /selfscheduling/scheduleperiods';
const APRIL = { ...MARCH, key: 'april', isOpen: false };

async function openHome() {
  const store = await openMarch('HomeHome');
  store.dispatch({
    type: 'FETCH_LINKED_STAFF_MEMBER_FULFILLED',
    payload: { StaffMemberKey: 'owen' },
  });
  render(
    <Provider store={store}>
      <RouteKey value={navigationSelectors.getCurrentNavRoute(store.getState())?.key ?? ''}>
        <OpenSchedulingReminder />
        <SelfScheduling />
      </RouteKey>
    </Provider>,
  );
  const keys = () => getSelfSchedulingPeriods(store.getState()).map(({ key }) => key);
  return { store, keys };
}
const resume = () => act(async () => void eventEmitter.emit(RESUME_COMPLETE_EVENT));
const banner = () => screen.queryByText('Self Scheduling Period Open');

test('a closed banner stays closed until another period opens', async () => {
  let items = [MARCH, APRIL];
  const dateless = { ...APRIL, key: 'dateless', releaseDateTime: null };
  answerCalls({ [PERIODS]: () => json({ items: [dateless, ...items] }) });
  await openHome();
  await screen.findByText('Self Scheduling Period Open');
  act(() => screen.getByRole('button', { name: 'Close' }).click());
  await resume();
  expect(banner()).toBeNull();

  items = [MARCH, { ...APRIL, isOpen: true }];
  await resume();
  expect(banner()).not.toBeNull();
});

test('a banner that comes or goes catches the tap that was meant for a shift below it', async () => {
  const answer = Promise.withResolvers<Response>();
  answerCalls({ [PERIODS]: () => answer.promise as never });
  await openHome();
  const tapsCount = () => waitFor(() => expect(secondTap.isAwaited()).toBe(false));
  await tapsCount();
  answer.resolve(json({ items: [MARCH] }) as never);
  await screen.findByText('Self Scheduling Period Open');
  expect(secondTap.isAwaited()).toBe(true);

  await tapsCount();
  act(() => screen.getByRole('button', { name: 'Close' }).click());
  expect(secondTap.isAwaited()).toBe(true);
});

test('a failed question keeps the list, and an answer for a company that was left counts for nothing', async () => {
  let answer = () => json({ items: [MARCH] });
  answerCalls({ [PERIODS]: () => answer() });
  const { store, keys } = await openHome();
  await screen.findByText('Self Scheduling Period Open');
  answer = () => json({}, 500);
  await resume();
  expect(keys()).toEqual(['march']);

  let arrive = () => {};
  answer = () =>
    new Promise<Response>((resolve) => {
      arrive = () => resolve(json({ items: [MARCH] }) as never);
    }) as never;
  await resume();
  await act(async () => void store.dispatch(selectMyCompany({ CompanyKey: 'south' })));
  await act(async () => arrive());
  expect(keys()).toEqual([]);
});

test('where nobody schedules themselves any more, the periods are forgotten', async () => {
  answerCalls({ [PERIODS]: () => json({ items: [MARCH] }) });
  const { store, keys } = await openHome();
  await screen.findByText('Self Scheduling Period Open');
  const company = { companyKey: 'north' };
  await act(async () => {
    store.dispatch(
      navigationApi.util.upsertQueryData('navigationFetchNavigation', company, {
        isScheduledUser: true,
      }),
    );
  });
  expect(banner()).toBeNull();
  expect(keys()).toEqual([]);
});
