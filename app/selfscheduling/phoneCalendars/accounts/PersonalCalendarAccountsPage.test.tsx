import { act, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { ModalContainer } from 'app/kit';
import { CalendarPermission } from 'app/platform/calendars/phoneCalendars';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { openMarch } from '../../testPeriod';
import { PersonalCalendarAccountsPage } from './PersonalCalendarAccountsPage';

const { Blocked, Denied, Granted } = CalendarPermission;

const didOpenSettings = () =>
  globalThis.dozaraTwins?.calls?.some(({ operation }) => operation === 'openSettings') ?? false;

async function openPage(system: 'ios' | 'android', phoneCalendars: object) {
  jest.replaceProperty(Platform, 'OS', system);
  globalThis.dozaraTwins = { answers: { phoneCalendars } };
  const store = await openMarch();
  const payload = { StaffMemberKey: 'own' };
  store.dispatch({ type: 'FETCH_LINKED_STAFF_MEMBER_FULFILLED', payload });
  render(
    <Provider store={store}>
      <PersonalCalendarAccountsPage />
      <ModalContainer isGlobal />
    </Provider>,
  );
  await screen.findByText('No Connected Calendars');
  return () => userEvent.click(screen.getByRole('button', { name: /Personal Calendar Account/ }));
}

afterEach(() => {
  jest.restoreAllMocks();
  globalThis.dozaraTwins = undefined;
  localStorage.clear();
});

test('the first press asks, and the second connects', async () => {
  const connect = await openPage('android', { whenAsked: Granted });
  await connect();
  expect(screen.getByText('No Connected Calendars')).toBeDefined();
  await connect();
  expect(await screen.findByText('Device Calendars')).toBeDefined();
});

const ALERT = 'Dozara App Would Like to Access Your Calendar';

test('an iPhone that asks nobody any more leads to its settings', async () => {
  const connect = await openPage('ios', { permission: Blocked });
  await connect();
  expect(await screen.findByText(ALERT)).toBeDefined();
  await userEvent.click(screen.getByRole('button', { name: 'Go to Settings' }));
  expect(didOpenSettings()).toBe(true);
});

test.each([
  ['ios', { whenAsked: Blocked }],
  ['android', { permission: Blocked }],
  ['android', { permission: Denied }],
] as const)('on %s nothing more is asked after %j', async (system, answer) => {
  const connect = await openPage(system, answer);
  await connect();
  await act(async () => {});
  expect(screen.queryByText(ALERT)).toBeNull();
});
