import type { Store, UnknownAction } from '@reduxjs/toolkit';
import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { withReason } from 'app/foundation/errors';
import { ONCE_CLEAR_TEXT } from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import type { RootState } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { forgetClearTextIdentity } from 'app/session/identity';
import { migrate, PERSISTED_VERSION } from './persistMigrations';

const PERSISTED_KEY = 'root';

const RESTORE_STATE = 'RESTORE_STATE';

const SIGN_IN_NOT_SAVED =
  'Your phone could not keep your sign-in, most likely because it is full. Free up some space, or you will have to log in again next time.';

/** All that outlives a launch. Nothing outside this list may ever reach the disk. */
function selectPersisted({ auth, ...state }: RootState) {
  const mayOutliveLaunch = !auth.isSigningOut && !auth.isPinCountLost;
  return {
    auth: { userAuthInfo: mayOutliveLaunch ? auth.userAuthInfo : undefined },
    companyUserPreferences: state.companyUserPreferences,
  };
}

type PersistedState = ReturnType<typeof selectPersisted>;

type RestoreAction = UnknownAction & { type: typeof RESTORE_STATE; payload: PersistedState };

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

export interface Persistor {
  /** Settles once the saved state is back in the store, or could not be read: never rejects. */
  restored: Promise<void>;
  /** Settles once every change made until now is on the device. */
  flush: () => Promise<void>;
}

/** At each start: a phone that was full still has them as they were. */
async function encryptClearText(): Promise<void> {
  await Promise.allSettled(ONCE_CLEAR_TEXT.map(encryptedStorage.takeOver));
}

export function persistStore(store: Store<RootState, UnknownAction>): Persistor {
  let lastSaved = selectPersisted(store.getState());
  let writing = Promise.resolve();
  let hasTold = false;

  async function restore() {
    const [stored] = await Promise.all([
      encryptedStorage.getItem(PERSISTED_KEY),
      encryptClearText(),
    ]);
    const { state, isChanged } = await migrate(stored === null ? {} : JSON.parse(stored));
    if (state) store.dispatch({ type: RESTORE_STATE, payload: state });
    lastSaved = selectPersisted(store.getState());
    // Until the migrated record is written, the old places hold the only copy.
    if (!isChanged || (await save(lastSaved))) await forgetClearTextIdentity();
  }

  /** False: the device didn't take it. */
  async function save(state: PersistedState): Promise<boolean> {
    try {
      const record = JSON.stringify({ version: PERSISTED_VERSION, state });
      await encryptedStorage.setItem(PERSISTED_KEY, record);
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
    const current = selectPersisted(store.getState());
    if (
      current.auth.userAuthInfo === lastSaved.auth.userAuthInfo &&
      current.companyUserPreferences === lastSaved.companyUserPreferences
    ) {
      return;
    }
    lastSaved = current;
    writing = writing.then(async function saveUnlessOvertaken() {
      if (lastSaved === current) await save(current);
    });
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

  return {
    restored,
    flush: async () => {
      await restored;
      await writing;
    },
  };
}
