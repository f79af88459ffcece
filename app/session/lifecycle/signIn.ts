import { LocalStorageSections, storeDataInLocalStorage } from 'app/foundation/localStorage';
import type { AppThunk } from 'app/foundation/state';
import {
  getUserAuthInfo,
  navigateToLogout,
  parseJwt,
  setBlockScreenState,
  setIsAuthorizingOIDC,
  waitForSignOut,
} from 'app/session/auth';
import { revokeToken, signInWithBrowser, storeTokens, type Tokens } from 'app/session/identity';
import { navigate } from 'app/session/navigation';
import { Api } from 'app/session/server';
import { countWrongPins } from './checkPin';
import { handleOIDCLoginComplete } from './enterApp';
import { resumeApplication } from './resume';

/** Ends quietly when the user closes the browser; rejects when the sign-in fails. */
export const authorizeOIDC =
  (createAccount: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const tokens = await signInWithBrowser(createAccount ? 'redirectToCreateAccount:true' : '');
    if (!tokens) return;

    const email = await loginToTeldavine(tokens).catch((failure) => {
      forgetTokens(tokens);
      throw failure;
    });
    await waitForSignOut();
    await storeTokens(tokens.idToken);
    dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { ...tokens, email } });
    await dispatch(handleOIDCLoginComplete());
  };

/** Introduces the user to the scheduling service, which knows them by their e-mail address. */
async function loginToTeldavine({ idToken }: Tokens): Promise<string | undefined> {
  const answer = await Api._postJson<{ Email?: string }>(
    'LoginWithIdToken',
    { token: idToken },
    { suppressConsoleLogs: true, isRepeatable: true },
  );
  return answer?.Email;
}

/** Has the user prove who they are before they choose a new PIN. True: they did. */
export const reauthorizeUser = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  let isSameUser = false;
  await storeDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow, 'true');
  dispatch(setIsAuthorizingOIDC(true));
  try {
    const tokens = await signInWithBrowser('');
    if (!tokens) return false;

    const user = parseJwt(getUserAuthInfo(getState())?.idToken)?.sub;
    isSameUser = user !== undefined && user === parseJwt(tokens.idToken)?.sub;
    if (!isSameUser) {
      // The screens below still hold the data of the first user.
      forgetTokens(tokens);
      await dispatch(navigateToLogout());
      return false;
    }

    await storeTokens(tokens.idToken);
    dispatch({ type: 'SET_USER_IDENTIFIERS', payload: tokens });
    await countWrongPins(0);
    await dispatch(navigate('CreateNewPin'));
    return true;
  } finally {
    // The mark lets the next resume pass without a PIN: it may only stand after a real sign-in.
    if (!isSameUser) {
      await storeDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow, 'false');
    }
    dispatch(setIsAuthorizingOIDC(false));
    // Whoever closes a browser that was left open has proved nothing.
    if (isSameUser) dispatch(setBlockScreenState(false));
    else await dispatch(resumeApplication());
  }
};

function forgetTokens({ refreshToken }: Tokens): void {
  if (refreshToken) revokeToken(refreshToken).catch(() => {});
}
