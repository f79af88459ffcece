import { retrieveDataInLocalStorage } from 'app/foundation/localStorage';
import { isNonEmptyString } from 'app/foundation/records';
import { LEGACY_REFRESH_TOKEN } from 'app/session/identity';

export const PERSISTED_VERSION = 1;

// biome-ignore lint/suspicious/noExplicitAny: a saved state has the shape that an older version gave it
type SavedState = any;

/** Keyed by the version that each produces. The state is missing where nothing was saved yet. */
const persistMigrations: Record<number, (state: SavedState) => Promise<SavedState>> = {
  async 1(state) {
    const legacyToken = await retrieveDataInLocalStorage(LEGACY_REFRESH_TOKEN);
    const isTokenLeft = isNonEmptyString(legacyToken);
    if (!state && !isTokenLeft) return state;

    const userAuthInfo = state?.auth?.userAuthInfo;
    const refreshToken = isTokenLeft ? legacyToken : (userAuthInfo?.refreshToken ?? null);
    return {
      ...state,
      auth: { ...state?.auth, userAuthInfo: { ...userAuthInfo, refreshToken } },
    };
  },
};

export async function migrate(record: { version?: number; state?: SavedState }) {
  const from = record.version ?? 0;
  const due = Object.keys(persistMigrations)
    .map(Number)
    .filter((version) => version > from && version <= PERSISTED_VERSION)
    .sort((a, b) => a - b);

  let state = record.state;
  for (const version of due) state = await persistMigrations[version]?.(state);
  return { state, isChanged: state !== record.state };
}
