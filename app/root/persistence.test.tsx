/*
 * Runs configured stores over one localStorage and checks what their persistors leave on the
 * device and hand back to the state. A second call of configureStore plays a later launch or
 * another tab, as both find the same record under 'root'. Expectations on the disk come after
 * flush, which waits for the restore, the encryption of old entries and the queue of writes.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { render, screen, waitFor } from '@testing-library/react';
import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { WeekDisplayType } from 'app/foundation/sharedTypes';
import { ModalContainer } from 'app/kit';
import { plainStorage } from 'app/platform/device/plainStorage';
import { loadAnew } from 'app/platform/network/newRelease';
import { getRefreshToken } from 'app/session/auth';
import { setWeekDisplayType } from 'app/session/companies';
import { refresh } from 'app/session/identity';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { configureStore } from './store';

// The automatic mock makes loadAnew a spy that does nothing, so a tab that must start over can be
// counted by its calls.
jest.mock('app/platform/network/newRelease');

// All tests share one localStorage: a record left under 'root' would be restored by the next
// store. Clearing the mocks resets their counts, on which the checks of loadAnew rely.
afterEach(() => {
  localStorage.clear();
  jest.clearAllMocks();
});

const record = (refreshToken: string) => ({ auth: { userAuthInfo: { refreshToken } } });

// A missing version counts as 0, so migration 1 runs and the clear token replaces 'older'. A
// record of version 1 has no migration due, so 'new' stays and the clear token is merely removed.
test.each([
  { name: 'nothing else', saved: undefined, token: 'old' },
  { name: 'a record without a version', saved: { state: record('older') }, token: 'old' },
  { name: 'a record of today', saved: { version: 1, state: record('new') }, token: 'new' },
])('a token in clear text beside $name: "$token" counts, and only encrypted', async (one) => {
  await plainStorage.setItem('@Dozara:RefreshToken', 'old');
  if (one.saved) await encryptedStorage.setItem('root', JSON.stringify(one.saved));

  const { store, persistor } = configureStore();
  await persistor.flush();

  expect(getRefreshToken(store.getState())).toBe(one.token);
  expect(await encryptedStorage.getItem('root')).toContain(one.token);
  expect(await plainStorage.getItem('@Dozara:RefreshToken')).toBeNull();
});

test('people and calendars that an earlier version named in clear text are only there encrypted', async () => {
  const kept = { '@Dozara:Schedules': 'ada@example.org', PERSONAL_CALENDAR: 'Clinic for couples' };
  for (const [key, text] of Object.entries(kept)) await plainStorage.setItem(key, text);
  // This name now exists both in clear text and encrypted. The encrypted value is the later one
  // and has to win.
  await encryptedStorage.setItem('PERSONAL_CALENDAR', 'chosen since');

  await configureStore().persistor.flush();

  // Spreading localStorage copies its keys with their values, so the search covers whatever is
  // stored and not just the two names used above.
  expect(JSON.stringify({ ...localStorage })).not.toMatch(/ada@example|Clinic/);
  expect(await encryptedStorage.getItem('@Dozara:Schedules')).toBe('ada@example.org');
  expect(await encryptedStorage.getItem('PERSONAL_CALENDAR')).toBe('chosen since');
});

test('a full phone is told of at the sign-in, and keeps nobody signed in after the sign-out', async () => {
  render(<ModalContainer isGlobal />);
  const { store, persistor } = configureStore();
  // A token dispatched before the restore has read the state would pass for already seen, and no
  // write would follow.
  await persistor.restored;
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { refreshToken: 'refresh-1' } });
  await persistor.flush();
  expect(await encryptedStorage.getItem('root')).toContain('refresh-1');
  // From here on writes throw while removals still work. That is what the sign-out needs: its own
  // save fails too, so the record with 'refresh-1' has to be removed instead.
  const disk = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('The disk is full');
  });

  store.dispatch({ type: 'REFRESH_TOKENS', payload: { refreshToken: 'refresh-2' } });
  await screen.findByText(/you will have to log in again next time/);
  store.dispatch({ type: 'LOGOUT_FULFILLED' });
  await persistor.flush();
  disk.mockRestore();

  await waitFor(async () => expect(await encryptedStorage.getItem('root')).toBeNull());
});

describe('of two tabs of a browser, in which Ann has signed in,', () => {
  // Tabs tell people apart by the sub in the token. Signing in again with the same sub and another
  // refresh token is a renewal, not a change of person.
  const signIn = (sub: string, refreshToken = `of ${sub}`) => ({
    type: 'SET_USER_IDENTIFIERS',
    payload: { idToken: makeToken({ sub }), refreshToken },
  });
  const changeSetting = (company: string) =>
    setWeekDisplayType(company, 'ann', WeekDisplayType.MonSun);
  const SIGN_OUT = { type: 'LOGOUT_FULFILLED' };

  async function openTab(...actions: UnknownAction[]) {
    const { store, persistor } = configureStore();
    await persistor.restored;
    // The actions are dispatched in one go, before a queued write gets to run. The first write
    // therefore already reads the state after the last action.
    const act = async (...more: UnknownAction[]) => {
      for (const action of more) store.dispatch(action);
      await persistor.flush();
    };
    await act(...actions);
    const readToken = () => getRefreshToken(store.getState());
    return { act, dispatch: store.dispatch, persistor, readToken };
  }

  // The second tab signs nobody in: it gets Ann from the record that the first has flushed, so
  // both start from the same saved state.
  async function openTwo() {
    const first = await openTab(signIn('ann'));
    const second = await openTab();
    expect(second.readToken()).toBe('of ann');
    return { first, second };
  }

  const readSaved = () => encryptedStorage.getItem('root');

  test.each([
    { name: 'she has signed out', actions: [SIGN_OUT], kept: /"auth":{}/ },
    { name: 'Ben has signed in', actions: [SIGN_OUT, signIn('ben')], kept: /"of ben"/ },
  ])('the second never writes her back once $name in the first', async ({ actions, kept }) => {
    const { first, second } = await openTwo();
    await first.act(...actions);
    await second.act(changeSetting('north'), signIn('ann', 'renewed'));
    expect(await readSaved()).toMatch(kept);
    // Two changes queue two writes. The first finds Ann gone and starts over; the second stops at
    // isOver, so the count stays at one.
    expect(loadAnew).toHaveBeenCalledTimes(1);
  });

  test('each keeps what she has changed in the other', async () => {
    const { first, second } = await openTwo();
    await first.act(signIn('ann', 'renewed'), changeSetting('north'));
    await second.act(changeSetting('south'));
    expect(second.readToken()).toBe('renewed');
    // Preferences are joined by company, so 'north' of the first and 'south' of the second both
    // remain. The lookahead accepts "north" at any place.
    expect(await readSaved()).toMatch(/(?=.*"north").*"renewed".*"south"/);
    expect(loadAnew).not.toHaveBeenCalled();
  });

  test('the second hears that she signed out in the first while it was starting', async () => {
    const { first, second } = await openTwo();
    await first.act(SIGN_OUT);
    // Following begins with one look at the record, so no event is needed to notice a sign-out
    // that came before.
    const stop = second.persistor.followOtherTabs();
    await waitFor(() => expect(loadAnew).toHaveBeenCalled());
    stop();
  });

  test('what one of an earlier release has saved is understood', async () => {
    const { second } = await openTwo();
    const userAuthInfo = signIn('ann', 'older').payload;
    await plainStorage.setItem('@Dozara:RefreshToken', 'in clear text');
    // Without a version the record goes through migration 1 when the second tab reads it, and the
    // token in clear text replaces 'older'. The person is still Ann, so the tab may go on.
    await encryptedStorage.setItem('root', JSON.stringify({ state: { auth: { userAuthInfo } } }));
    await second.act(changeSetting('north'));
    expect(second.readToken()).toBe('in clear text');
  });

  test('the second goes on with the tokens of the first, if its own renewal came too late', async () => {
    const { first, second } = await openTwo();
    const answer = Promise.withResolvers<Response>();
    const { callsTo } = answerCalls({ 'POST /token': () => answer.promise });
    const renewal = second.dispatch(refresh('of ann'));
    // The first tab may save only once this request is out. Otherwise its tokens might be taken
    // over beforehand, and no late refusal would be tried.
    await waitFor(() => expect(callsTo('POST /token')).toHaveLength(1));
    await first.act(signIn('ann', 'renewed'));
    answer.resolve(json({ error: 'invalid_grant' }, 400));
    expect(await renewal).toBe(true);
    expect(second.readToken()).toBe('renewed');

    // 'of ann' is no longer the current token by now, so this succeeds without a second request.
    expect(await second.dispatch(refresh('of ann'))).toBe(true);
    expect(callsTo('POST /token')).toHaveLength(1);
  });

  test('the one where somebody signs in last decides', async () => {
    const { first, second } = await openTwo();
    await second.act(SIGN_OUT);
    // The first tab last saved Ann but shows Ben by the time it writes. Only a tab that still
    // shows the person it saved has to start over, so his sign-in is written.
    await first.act(SIGN_OUT, signIn('ben'));
    // Whoever has nobody signed in has nothing to say.
    await second.act(changeSetting('north'));
    expect(await readSaved()).toMatch(/"of ben"/);
    await second.act(signIn('cem'));
    expect(await readSaved()).toMatch(/"of cem"/);
  });

  // A window gets no storage event for its own writes, and both tabs live in one window here, so
  // the events are sent by hand.
  test.each([
    { name: 'wakes up', event: () => document.dispatchEvent(new Event('visibilitychange')) },
    { name: 'is gone back to', event: () => window.dispatchEvent(new Event('pageshow')) },
    {
      name: 'hears of it',
      event: () => window.dispatchEvent(new StorageEvent('storage', { key: 'encrypted:root' })),
    },
  ])('one that $name takes over new tokens', async ({ event }) => {
    const { first, second } = await openTwo();
    const stop = second.persistor.followOtherTabs();
    await first.act(signIn('ann', 'renewed'));
    event();
    await waitFor(() => expect(second.readToken()).toBe('renewed'));
    stop();
  });
});
