import { nanoid } from '@reduxjs/toolkit';
import type { AppThunk, RootState } from 'app/foundation/state';
import { audience, ColorScheme, DismissibleAlert, DozaraToast } from 'app/kit';
import { navigationSelectors, restarted } from 'app/session/place';
import { getAccessToken, getRefreshToken } from './selectors';

let signOutUnderWay: Promise<void> | undefined;
/** Until the next one can sign in. */
let isLeaving = false;
let tellOnceLeft: (() => void) | undefined;

/**
 * Signing out is a screen: this opens it, from wherever the user is. A call that fails during a
 * sign-out, or comes back after it, must not start another: it would sign out the next user.
 */
export const navigateToLogout = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (signOutUnderWay || isAtSignIn(getState())) return;
  // What still waits to be told or answered is not for whoever signs in next.
  audience.leave();
  isLeaving = true;
  dispatch(restarted({ name: 'Logout', id: nanoid(8), drawerItems: [], isRoot: true }));
};

/** For whoever did not ask for it: the service, or the identity provider, no longer takes their tokens. */
export const endExpiredSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isKnown =
    signOutUnderWay ||
    isAtSignIn(getState()) ||
    navigationSelectors.getCurrentRouteName(getState()) === 'Logout';
  await dispatch(navigateToLogout());
  if (isKnown) return;
  DismissibleAlert.alertCompat(
    'Session Expired',
    'Your session has expired. Please log in again.',
    [{ text: 'Ok' }],
  );
};

function isAtSignIn(state: RootState): boolean {
  return (
    !getAccessToken(state) &&
    !getRefreshToken(state) &&
    navigationSelectors.getCurrentRouteName(state) === 'OIDCLogin'
  );
}

/** One sign-out at a time: whoever asks for another meanwhile gets this one. */
export function signOutOnce(begin: () => Promise<void>): Promise<void> {
  signOutUnderWay ??= begin().finally(() => {
    signOutUnderWay = undefined;
    isLeaving = false;
    tellOnceLeft?.();
    tellOnceLeft = undefined;
  });
  return signOutUnderWay;
}

/**
 * For what was on its way as the session ended: its page is gone. Anybody may read it where people log in, so it names
 * neither people nor what they did.
 */
export function tellNotSaved(isCertain: boolean): void {
  if (audience.isThere()) return;
  const tell = () =>
    void DozaraToast.show({
      id: 'not saved',
      ...(isCertain ? NOT_SAVED : MAYBE_SAVED),
      colorScheme: ColorScheme.Warning,
      duration: null,
    });
  // Signing out takes all messages away.
  if (isLeaving) tellOnceLeft = tell;
  else tell();
}

const NOT_SAVED = {
  title: 'What you did last was not saved.',
  description: 'Please log in again, then do it once more.',
};
const MAYBE_SAVED = {
  title: 'What you did last may not have been saved.',
  description: 'Please log in again, and see whether it’s there.',
};

/** What is stored about the user from now on would stay. */
export const isSignOutUnderWay = () => signOutUnderWay !== undefined;

/** Tokens of a new sign-in must not reach the store while the old ones are being cleared. */
export async function waitForSignOut(): Promise<void> {
  await signOutUnderWay;
}
