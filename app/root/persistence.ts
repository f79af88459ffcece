import type { Store, UnknownAction } from '@reduxjs/toolkit';
import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { Log } from 'app/foundation/log';
import type { RootState } from 'app/foundation/state';
import { migrate, PERSISTED_VERSION } from './persistMigrations';

const PERSISTED_KEY = 'root';

const RESTORE_STATE = 'RESTORE_STATE';

/** All that outlives a launch. Nothing outside this list may ever reach the disk. */
function selectPersisted(state: RootState) {
  return {
    auth: { userAuthInfo: state.auth.userAuthInfo },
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

export function persistStore(store: Store<RootState, UnknownAction>): Persistor {
  let lastSaved = selectPersisted(store.getState());
  let writing = Promise.resolve();

  async function restore() {
    const stored = await encryptedStorage.getItem(PERSISTED_KEY);
    if (stored === null) return;
    const migration = await migrate(JSON.parse(stored));
    store.dispatch({ type: RESTORE_STATE, payload: migration.state });
    lastSaved = selectPersisted(store.getState());
    if (migration.isChanged) {
      await write(lastSaved);
      await migration.forgetSources();
    }
  }

  function write(state: PersistedState) {
    return encryptedStorage.setItem(
      PERSISTED_KEY,
      JSON.stringify({ version: PERSISTED_VERSION, state }),
    );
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
    writing = writing
      .then(function writeUnlessOvertaken() {
        return lastSaved === current ? write(current) : undefined;
      })
      .catch((error) => {
        Log.error(
          'The state could not be saved',
          { logTag: 'Persistence', unhandled: false },
          error,
        );
      });
  }

  const restored = restore()
    .catch((error) => {
      // A record that can't be read costs a sign-in, never the start of the app.
      Log.error('The saved state could not be restored', { logTag: 'Persistence' }, error);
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
