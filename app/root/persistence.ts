import type { Store, UnknownAction } from '@reduxjs/toolkit';
import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { withReason } from 'app/foundation/errors';
import { ONCE_CLEAR_TEXT } from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import type { RootState } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { hasOtherTabs, inTurnWithTabs, startOver } from 'app/platform/device/otherTabs';
import { forgetClearTextIdentity } from 'app/session/identity';
import { joinTabs, type PersistedState } from './otherTabs';
import { migrate, PERSISTED_VERSION } from './persistMigrations';

const PERSISTED_KEY = 'root';

const RESTORE_STATE = 'RESTORE_STATE';

const SIGN_IN_NOT_SAVED =
  'Your phone could not keep your sign-in, most likely because it is full. Free up some space, or you will have to log in again next time.';

/** All that outlives a launch. Nothing outside this list may ever reach the disk. */
function selectPersisted({ auth, ...state }: RootState): PersistedState {
  const mayOutliveLaunch = !auth.isSigningOut && !auth.isPinCountLost;
  return {
    auth: { userAuthInfo: mayOutliveLaunch ? auth.userAuthInfo : undefined },
    companyUserPreferences: state.companyUserPreferences,
  };
}

type RestoreAction = UnknownAction & {
  type: typeof RESTORE_STATE;
  payload: Partial<PersistedState>;
};

export function isRestoreAction(action: UnknownAction): action is RestoreAction {
  return action.type === RESTORE_STATE;
}

/** The slices keep what they began with; only the saved values are laid over it. */
export function mergeRestored(state: RootState, restored: Partial<PersistedState>): RootState {
  const userAuthInfo = restored.auth?.userAuthInfo;
  return {
    ...state,
    auth: userAuthInfo ? { ...state.auth, userAuthInfo } : state.auth,
    companyUserPreferences: {
      ...state.companyUserPreferences,
      ...restored.companyUserPreferences,
    },
  };
}

const isSame = (one: PersistedState, other: PersistedState) =>
  one.auth.userAuthInfo === other.auth.userAuthInfo &&
  one.companyUserPreferences === other.companyUserPreferences;

const parse = (record: string | null) => (record === null ? {} : JSON.parse(record));

export interface Persistor {
  /** Settles once the saved state is back in the store, or could not be read: never rejects. */
  restored: Promise<void>;
  /** Settles once every change made until now is on the device. */
  flush: () => Promise<void>;
  /** Until the function that it gives is called. */
  followOtherTabs: () => () => void;
  /** For a step that only one tab may take at a time. Each begins with what the one before has saved. */
  inTurn: <Result>(step: () => Promise<Result>) => Promise<Result>;
}

/** At each start: a phone that was full still has them as they were. */
async function encryptClearText(): Promise<void> {
  await Promise.allSettled(ONCE_CLEAR_TEXT.map(encryptedStorage.takeOver));
}

export function persistStore(store: Store<RootState, UnknownAction>): Persistor {
  const readState = () => selectPersisted(store.getState());
  let lastSeen = readState();
  /** As far as this tab knows. */
  let saved = { state: lastSeen, record: null as string | null };
  let writing = Promise.resolve();
  let hasTold = false;
  let isOver = false;

  async function restore() {
    const record = await encryptedStorage.getItem(PERSISTED_KEY);
    const { state, isChanged } = await migrate(parse(record));
    if (state) store.dispatch({ type: RESTORE_STATE, payload: state });
    lastSeen = readState();
    saved = { state: lastSeen, record };
    // Until the migrated record is written, the old places hold the only copy.
    if (!isChanged || (await save(lastSeen))) await forgetClearTextIdentity();
  }

  /** False: the device didn't take it. */
  async function save(state: PersistedState): Promise<boolean> {
    try {
      const record = JSON.stringify({ version: PERSISTED_VERSION, state });
      await encryptedStorage.setItem(PERSISTED_KEY, record);
      saved = { state, record };
      return true;
    } catch (error) {
      Log.error(withReason('The state could not be saved', error), {
        logTag: 'Persistence',
        unhandled: false,
      });
      if (state.auth.userAuthInfo) tellOnce();
      // Whoever signed out must not be signed in again by the record that stayed.
      else await encryptedStorage.removeItem(PERSISTED_KEY).catch(() => {});
      return false;
    }
  }

  function tellOnce() {
    if (hasTold) return;
    hasTold = true;
    DismissibleAlert.alert('Sign-In Not Saved', SIGN_IN_NOT_SAVED, { showCancel: false });
  }

  function saveChanges() {
    const current = readState();
    if (isSame(current, lastSeen)) return;
    lastSeen = current;
    next(() => inTurnWithTabs('dozara.save', saveLatest));
  }

  function next(step: () => Promise<unknown>) {
    writing = writing.then(step).then(
      () => {},
      (error) => Log.warn(error, { logTag: 'Persistence' }),
    );
    return writing;
  }

  async function saveLatest(): Promise<void> {
    if (!(await hearOtherTabs())) return;
    const latest = readState();
    if (!isSame(latest, saved.state)) await save(latest);
  }

  /** False: what is saved by now is for others to change. */
  async function hearOtherTabs(): Promise<boolean> {
    if (!hasOtherTabs || isOver) return !isOver;
    const record = await encryptedStorage.getItem(PERSISTED_KEY).catch(() => saved.record);
    if (record === saved.record) return true;

    // Another tab may still run an earlier release.
    const { state: theirs } = await migrate(parse(record));
    const news = joinTabs({ mine: readState(), before: saved.state, theirs });
    if (news === 'startOver') {
      isOver = true;
      startOver();
    }
    if (typeof news === 'string') return false;
    store.dispatch({ type: RESTORE_STATE, payload: news.joined });
    saved = { state: { ...readState(), ...news.unsaved }, record };
    return true;
  }

  const restored = restore()
    .catch((error) => {
      // A record that can't be read costs a sign-in, never the start of the app.
      Log.error(withReason('The saved state could not be restored', error), {
        logTag: 'Persistence',
      });
    })
    .then(() => {
      store.subscribe(saveChanges);
      saveChanges();
    });

  // Only whoever reads just that waits for it.
  const clearTextIsGone = encryptClearText();

  async function flush() {
    await Promise.all([restored, clearTextIsGone]);
    await writing;
  }

  function followOtherTabs() {
    const hear = () => next(hearOtherTabs);
    const stop = encryptedStorage.watch(PERSISTED_KEY, hear);
    // Somebody may have signed out since this tab read who is there.
    hear();
    return stop;
  }

  async function stepAfterOthers<Result>(step: () => Promise<Result>): Promise<Result> {
    await restored;
    await next(hearOtherTabs);
    if (isOver) throw new Error('Somebody else has signed in');
    return step();
  }

  return {
    restored,
    flush,
    followOtherTabs,
    // A phone has nobody to wait for, least of all its own storage.
    inTurn: (step) =>
      hasOtherTabs ? inTurnWithTabs('dozara.step', () => stepAfterOthers(step), flush) : step(),
  };
}
