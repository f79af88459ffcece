import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { ModalContainer, ModalManager } from 'app/kit';
import { configureStore } from 'app/root/store';
import { leaveApp, returnToApp } from 'app/session/testPhone';
import { answerCalls, json } from 'app/session/testSupport';
import { checkForUpdates } from './checkForUpdates';

const MAY = 'There is a newer version of Dozara available. Update now?';
const LAST = `${MAY}\n\nUpdate will be required with next app launch`;
const MUST = 'You must update before continuing to the app.';

beforeEach(() => {
  localStorage.clear();
  render(<ModalContainer isGlobal />);
});
afterEach(() => {
  jest.restoreAllMocks();
  globalThis.dozaraTwins = undefined;
});

const skipCount = () => Number(localStorage.getItem('AppUpdateSkipCountKey'));
const storeOpenings = () =>
  globalThis.dozaraTwins?.calls?.filter(({ capability }) => capability === 'outside').length ?? 0;

function phoneThatHears(answer: () => Response | Promise<Response>, isManaged = false) {
  const network = answerCalls({ 'GET /appInfo/version': answer });
  const { store } = configureStore();
  if (isManaged) {
    const features = [{ FeatureKey: FeatureKey.MobileDeviceManagement, IsEnabled: true }];
    store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 0 } });
    globalThis.dozaraTwins = { answers: { managedConfiguration: { dozaraMdmKey: 'mdm-1' } } };
  }
  const check = () => store.dispatch(checkForUpdates());
  return { check, network };
}

interface Case {
  skipped?: number;
  allowance?: number;
  isManaged?: boolean;
  asks?: string;
  /** How often the prompt was put off, after the answer that lets the person go on. */
  leaves: number;
}

test.each<[string, Case]>([
  ['one that may wait', { skipped: 0, allowance: 3, asks: MAY, leaves: 1 }],
  ['one that may wait a last time', { skipped: 2, allowance: 3, asks: LAST, leaves: 3 }],
  ['one that may no longer wait', { skipped: 3, allowance: 3, asks: MUST, leaves: 4 }],
  ['one without an allowance', { asks: MUST, leaves: 1 }],
  ['a managed device that must update', { allowance: 0, isManaged: true, asks: MUST, leaves: 0 }],
  ['a managed device that may wait', { skipped: 1, allowance: 2, isManaged: true, leaves: 1 }],
])('%s', async (_name, { skipped = 0, allowance, isManaged, asks, leaves }) => {
  localStorage.setItem('AppUpdateSkipCountKey', String(skipped));
  const { check } = phoneThatHears(
    () => json({ IsUpToDate: false, CurrentVersionSkipAllowance: allowance }),
    isManaged,
  );
  const isOver = check();
  if (asks) {
    await waitFor(() => expect(screen.getByRole('alertdialog').textContent).toContain(asks));
    expect(screen.queryByText('Not Now') !== null).toBe(asks !== MUST);
    await userEvent.click(screen.getByText('Update'));
  }
  await act(() => isOver);

  expect(skipCount()).toBe(leaves);
  expect(storeOpenings()).toBe(asks && !isManaged ? 1 : 0);
  // The device's management installs the update: its prompt comes back.
  if (isManaged && asks) await screen.findByText(MUST);
  else await waitFor(() => expect(screen.queryByRole('alertdialog')).toBeNull());
});

test.each([
  ['an outage', () => json({}, 500)],
  ['no connection', () => Promise.reject(new TypeError('dropped'))],
  ['the page of a proxy', () => json({ Message: 'Please log in to the guest network.' })],
  ['no record', () => new Response(null, { status: 204 })],
])('%s is no word on the version', async (_name, answer) => {
  localStorage.setItem('AppUpdateSkipCountKey', '2');
  const { check } = phoneThatHears(answer);
  await act(check);
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(skipCount()).toBe(2);
});

test('a current version, or prompts that are switched off, begin the count anew', async () => {
  localStorage.setItem('AppUpdateSkipCountKey', '2');
  await act(phoneThatHears(() => json({ IsUpToDate: true })).check);
  expect(skipCount()).toBe(0);

  localStorage.setItem('AppUpdateSkipCountKey', '2');
  localStorage.setItem('DisableAppUpdatePromptsKey', 'true');
  await act(phoneThatHears(() => json({ IsUpToDate: false })).check);
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(skipCount()).toBe(0);
});

test('the store opens though the answer could not be counted, and one prompt is enough', async () => {
  const { check, network } = phoneThatHears(() => json({ IsUpToDate: false }));
  const first = check();
  await screen.findByText(MUST);
  const second = check();
  jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('The disk is full');
  });

  await userEvent.click(screen.getByText('Update'));
  await act(() => Promise.all([first, second]));
  expect(storeOpenings()).toBe(1);
  expect(network.callsTo('GET /appInfo/version')).toHaveLength(1);
});

test('whose phone has no store is told so', async () => {
  globalThis.dozaraTwins = { answers: { outside: false } };
  const isOver = phoneThatHears(() => json({ IsUpToDate: false })).check();
  await userEvent.click(await screen.findByText('Update'));
  await act(() => isOver);
  expect(await screen.findByText("This device can't open the app store.")).toBeTruthy();
});

test.each([
  { name: 'puts the phone down', close: leaveApp },
  { name: 'is away from it', close: async () => act(async () => ModalManager.dismissAll()) },
])('whoever $name has not put off the update', async ({ close }) => {
  const { check } = phoneThatHears(() =>
    json({ IsUpToDate: false, CurrentVersionSkipAllowance: 3 }),
  );
  const isOver = check();
  await screen.findByText(MAY);
  await close();
  await act(() => isOver);
  expect(skipCount()).toBe(0);

  await returnToApp();
  await act(async () => void check());
  await screen.findByText(MAY);
});

test('a check that begins as the prompt is closed asks again', async () => {
  const { check, network } = phoneThatHears(() => json({ IsUpToDate: false }));
  check();
  await screen.findByText(MUST);
  await act(async () => {
    ModalManager.dismissAll();
    check();
  });
  expect(network.callsTo('GET /appInfo/version')).toHaveLength(2);
  await screen.findByText(MUST);
});
