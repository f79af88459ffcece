import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { clearDataInLocalStorage } from 'app/foundation/localStorage';
import { parseJwt } from 'app/session/auth/state';

const AUTH_EMAIL = '@Dozara:EmailAddress';
/** Earlier versions kept the identity token here, in clear text. */
const LEGACY_ID_TOKEN = '@Dozara:IdToken';

/** The tokens live in the saved part of the store; preferences need the e-mail address by itself. */
export async function storeTokens(idToken: string | null | undefined): Promise<void> {
  const email = parseJwt(idToken)?.email;
  if (email) await encryptedStorage.setItem(AUTH_EMAIL, email);
}

/** Whose preferences this device holds; the empty text while nobody is signed in. */
export async function readStoredEmail(): Promise<string> {
  return (await encryptedStorage.getItem(AUTH_EMAIL)) ?? '';
}

export async function forgetStoredIdentity(): Promise<void> {
  await Promise.all([
    encryptedStorage.removeItem(AUTH_EMAIL),
    clearDataInLocalStorage(AUTH_EMAIL),
    clearDataInLocalStorage(LEGACY_ID_TOKEN),
  ]);
}
