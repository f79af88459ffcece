import { clearDataInLocalStorage, retrieveDataInLocalStorage } from 'app/foundation/localStorage';
import { isNonEmptyString } from 'app/foundation/records';

export const PERSISTED_VERSION = 1;

/** Where the first versions of the app kept the refresh token, in clear text. */
const LEGACY_REFRESH_TOKEN_KEY = '@Dozara:RefreshToken';

// biome-ignore lint/suspicious/noExplicitAny: a saved state has the shape that an older version gave it
type SavedState = any;

interface Migration {
  migrate: (state: SavedState) => Promise<SavedState>;
  /** Runs after the migrated record has been written: until then the old place is the only copy. */
  forgetSource: () => Promise<void>;
}

/** Keyed by the version that each produces. */
export const persistMigrations: Record<number, Migration> = {
  1: {
    async migrate(state) {
      const legacyToken = await retrieveDataInLocalStorage(LEGACY_REFRESH_TOKEN_KEY);
      const userAuthInfo = state?.auth?.userAuthInfo;
      const refreshToken = isNonEmptyString(legacyToken)
        ? legacyToken
        : (userAuthInfo?.refreshToken ?? null);
      return {
        ...state,
        auth: { ...state?.auth, userAuthInfo: { ...userAuthInfo, refreshToken } },
      };
    },
    forgetSource: () => clearDataInLocalStorage(LEGACY_REFRESH_TOKEN_KEY),
  },
};

export async function migrate(record: { version?: number; state?: SavedState }) {
  const from = record.version ?? 0;
  const due = Object.keys(persistMigrations)
    .map(Number)
    .filter((version) => version > from && version <= PERSISTED_VERSION)
    .sort((a, b) => a - b)
    .map((version) => persistMigrations[version] as Migration);

  let state = record.state;
  for (const migration of due) state = await migration.migrate(state);

  return {
    state,
    isChanged: due.length > 0,
    forgetSources: async () => {
      for (const migration of due) await migration.forgetSource();
    },
  };
}
