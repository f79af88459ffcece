import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { clearDataInLocalStorage } from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import { isSignOutUnderWay, parseJwt } from 'app/session/auth';
import { forgetBegunSignIns } from './begunSignIns';

const AUTH_EMAIL = '@Dozara:EmailAddress';
export const LEGACY_REFRESH_TOKEN = '@Dozara:RefreshToken';
/** What earlier versions kept in clear text. */
const CLEAR_TEXT_KEYS = [AUTH_EMAIL, '@Dozara:IdToken', LEGACY_REFRESH_TOKEN];

/**
 * The tokens live in the saved part of the store; preferences need the e-mail address by itself. On a full
 * phone there are none, but nobody is kept out.
 */
export async function storeTokens(idToken: string | null | undefined): Promise<void> {
  const email = parseJwt(idToken)?.email;
  // A sign-out may need new tokens itself, and by its end somebody may have signed in in another tab.
  if (!email || isSignOutUnderWay()) return;
  await encryptedStorage.setItem(AUTH_EMAIL, email).catch((error) => {
    Log.warn(error, { logTag: 'Identity' });
  });
}

/** Whose preferences this device holds; the empty text while nobody is signed in. */
export async function readStoredEmail(): Promise<string> {
  return (await encryptedStorage.getItem(AUTH_EMAIL)) ?? '';
}

export async function forgetStoredIdentity(): Promise<void> {
  await Promise.all([
    encryptedStorage.removeItem(AUTH_EMAIL),
    forgetBegunSignIns(),
    forgetClearTextIdentity(),
  ]);
}

export async function forgetClearTextIdentity(): Promise<void> {
  await Promise.all(CLEAR_TEXT_KEYS.map(clearDataInLocalStorage));
}
