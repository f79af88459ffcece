import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { eventEmitter, INSUFFICIENT_STORAGE_EVENT } from 'app/foundation/appEvents';
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { DozaraToast } from 'app/kit';
import { getIsShowingBlockScreen } from 'app/session/auth';
import { getMessagingBadgeCount } from 'app/session/badges';
import { getNavItemsInfo } from 'app/session/navItems';
import {
  forgetPhone,
  leaveApp,
  openMainScreen,
  press,
  returnToApp,
  routeOf,
  startApp,
} from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(async () => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  await forgetPhone();
});

const SILENCE = new Promise<Response>(() => {});

test('a phone put down while the app still starts is locked when it is picked up', async () => {
  const user = Promise.withResolvers<Response>();
  const { store } = await startApp({
    answers: { 'GET /user/getMobileUserInfo': () => user.promise },
  });
  await waitFor(() => expect(getIsShowingBlockScreen(store.getState())).toBe(true));
  await leaveApp();
  await act(async () => user.resolve(json({ userKey: 'ann', isEnhancedSecurity: false })));
  await waitFor(() => expect(routeOf(store)).toBe('NewSelectCompany'));
  expect(getIsShowingBlockScreen(store.getState())).toBe(true);

  await returnToApp();
  await waitFor(() => expect(getIsShowingBlockScreen(store.getState())).toBe(false));
});

test('what was just being told as the phone was put down is told on return', async () => {
  await openMainScreen({});
  await act(async () => DozaraToast.show({ title: 'Clocked in' }));
  await leaveApp();
  expect(screen.queryByText('Clocked in')).toBeNull();
  await returnToApp();
  await screen.findByText('Clocked in');
});

test('a service that takes its time keeps nobody waiting for long', async () => {
  const { store } = await openMainScreen({});
  // After a while the last answer needs to be confirmed.
  await act(async () => store.dispatch(emptySplitApi.util.resetApiState()));
  jest.useFakeTimers();
  globalThis.fetch = () => SILENCE;
  await leaveApp();
  await returnToApp();
  expect(getIsShowingBlockScreen(store.getState())).toBe(true);

  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(getIsShowingBlockScreen(store.getState())).toBe(false);
  expect(routeOf(store)).toBe('HomeHome');
});

test('a return after a long time asks for everything once', async () => {
  const { network } = await openMainScreen({});
  const reports = () => network.callsTo('POST /user/info').length;
  const before = reports();
  jest.useFakeTimers();
  // Begins the idle time, by the clock of this test.
  fireEvent.mouseDown(screen.getAllByText('Home')[0] as HTMLElement);
  await leaveApp();
  await act(() => jest.advanceTimersByTimeAsync(400_000));
  expect(reports()).toBe(before);
  await returnToApp();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(reports()).toBe(before + 1);
});

test('a return brings what is unread, and what the company allows, up to date', async () => {
  let isLater = false;
  const unread = () => ({ north: { unreadMessages: isLater ? 2 : 7 } });
  const { store } = await openMainScreen({
    answers: {
      'GET /badgeCounts': () => json({ badgeCounts: unread() }),
      'GET /navigation': () => json({ isScheduledUser: true, isSecureMessagingEnabled: !isLater }),
    },
  });
  isLater = true;
  await leaveApp();
  await returnToApp();
  await waitFor(() => expect(getMessagingBadgeCount(store.getState())).toBe(2));
  await waitFor(() =>
    expect(getNavItemsInfo(store.getState())?.IsSecureMessagingEnabled).toBe(false),
  );
});

test('a company that has closed its doors to this device gives way to the list', async () => {
  const { store, network } = await openMainScreen({
    switches: [FeatureKey.MobileDeviceManagement],
    answers: { 'GET /company/find': () => json({ companyKey: 'north', isAccessible: false }) },
  });
  await leaveApp();
  await returnToApp();
  await waitFor(() => expect(routeOf(store)).toBe('NewSelectCompany'));
  expect(network.callsTo('GET /company/find')[0]?.url.searchParams.get('CompanyKey')).toBe('north');
});

test("a full phone leads to the app's page in the store", async () => {
  await openMainScreen({});
  await act(async () => void eventEmitter.emit(INSUFFICIENT_STORAGE_EVENT));
  await screen.findByText('Insufficient Storage');
  await press('Update');
  expect(globalThis.dozaraTwins?.calls).toContainEqual({
    capability: 'outside',
    operation: 'open',
    detail: expect.stringContaining('market://details'),
  });
});
