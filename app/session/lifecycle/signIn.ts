import { restartIdleTimer } from 'app/foundation/idleTimer';
import { LocalStorageSections, storeDataInLocalStorage } from 'app/foundation/localStorage';
import { askPatiently } from 'app/foundation/patience';
import type { AppThunk } from 'app/foundation/state';
import { audience, DismissibleAlert, DozaraToast, Toast } from 'app/kit';
import {
  getUserAuthInfo,
  holdProof,
  navigateToLogout,
  parseJwt,
  setIsAuthorizingOIDC,
  setIsEnhancedSecurityAuthenticated,
  waitForSignOut,
} from 'app/session/auth';
import {
  endSignIn,
  revokeToken,
  signInWithBrowser,
  storeTokens,
  type Tokens,
} from 'app/session/identity';
import { navigate } from 'app/session/navigation';
import { leaveSecurityScreens } from 'app/session/place';
import { Api } from 'app/session/server';
import { handleOIDCLoginComplete } from './enterApp';
import { countWrongPins } from './lock/checkPin';
import { uncover } from './lock/cover';
import { resumeApplication } from './resume';

/** Ends quietly when the user closes the browser; rejects when the sign-in fails. */
export const authorizeOIDC = (createAccount: boolean): AppThunk<Promise<void>> =>
  enterWith(() => proveInBrowser(createAccount ? 'redirectToCreateAccount:true' : ''));

/** The same, for whoever had come back to the app before the browser led them there with this address. */
export const authorizeLate = (address: string): AppThunk<Promise<void>> =>
  enterWith(() => proveLate(address));

const enterWith =
  (prove: () => ReturnType<typeof proveInBrowser>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const signIn = await prove();
    if (!signIn) return;

    const { tokens, isStillProof } = signIn;
    const email = await loginToTeldavine(tokens).catch((failure) => {
      forgetTokens(tokens);
      throw failure;
    });
    await waitForSignOut();
    // Whose session has ended still reads what wasn't sent. It is not for whoever signs in next.
    Toast.completeAll();
    DozaraToast.closeAll();
    audience.enter();
    await storeTokens(tokens.idToken);
    dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { ...tokens, email } });
    await dispatch(handleOIDCLoginComplete(isStillProof));
  };

/** Nothing: they closed the browser. What they typed there counts from the moment they are back. */
async function proveInBrowser(acrValues = '') {
  let isStillProof = holdProof();
  const tokens = await signInWithBrowser(acrValues, function backFromBrowser() {
    // However long they typed, the app has seen no touch of it: its idle time would end right now.
    restartIdleTimer();
    isStillProof = holdProof();
  });
  return tokens && { tokens, isStillProof };
}

async function proveLate(address: string) {
  restartIdleTimer();
  const isStillProof = holdProof();
  const tokens = await endSignIn(address);
  return tokens && { tokens, isStillProof };
}

/** Introduces the user to the scheduling service, which knows them by their e-mail address. */
async function loginToTeldavine({ idToken }: Tokens): Promise<string | undefined> {
  const answer = await askPatiently((signal) =>
    Api._postJson<{ Email?: string }>(
      'LoginWithIdToken',
      { token: idToken },
      { suppressConsoleLogs: true, isRepeatable: true, signal },
    ),
  );
  return answer?.Email;
}

/**
 * Has the user prove who they are before they choose a new PIN. True: they did. With an address, the browser has led
 * back there late.
 */
export const reauthorizeUser =
  (address?: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    let hasProvedIdentity = false;
    dispatch(setIsAuthorizingOIDC(true));
    try {
      const signIn = await (address ? proveLate(address) : proveInBrowser());
      if (!signIn) return false;

      const { tokens, isStillProof } = signIn;
      const user = parseJwt(getUserAuthInfo(getState())?.idToken)?.sub;
      if (user === undefined || user !== parseJwt(tokens.idToken)?.sub) {
        // The screens below still hold the data of the first user.
        forgetTokens(tokens);
        await dispatch(navigateToLogout());
        DismissibleAlert.alertCompat(
          'PIN Not Changed',
          'You signed in with another account. Please log in again.',
        );
        return false;
      }

      await storeTokens(tokens.idToken);
      dispatch({ type: 'SET_USER_IDENTIFIERS', payload: tokens });
      await dispatch(countWrongPins(0));
      await markForgottenPin();
      hasProvedIdentity = isStillProof();
      if (hasProvedIdentity) {
        dispatch(setIsEnhancedSecurityAuthenticated(true));
        // Whoever had come back too early was asked for the PIN, which they may have forgotten.
        dispatch(leaveSecurityScreens());
        await dispatch(navigate('CreateNewPin'));
      }
      return hasProvedIdentity;
    } finally {
      dispatch(setIsAuthorizingOIDC(false));
      // Whoever closes a browser that was left open has proved nothing.
      if (hasProvedIdentity) dispatch(uncover());
      else await dispatch(resumeApplication());
    }
  };

/** Lets the next return pass without a PIN, and may therefore only follow a real sign-in. */
async function markForgottenPin(): Promise<void> {
  await storeDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow, 'true').catch(
    // On a full phone the new PIN has to be chosen in one go.
    () => undefined,
  );
}

function forgetTokens({ refreshToken }: Tokens): void {
  if (refreshToken) revokeToken(refreshToken).catch(() => {});
}
