import { maybeCompleteAuthSession } from 'expo-web-browser';
import { openWithinPress } from './openWithinPress';

const SIGN_IN_WINDOW = 'dozara-sign-in';
const CALLBACK_PATH = '/identity/callback';
/** Where the package keeps which sign-in is under way. All tabs share it. */
const LATEST_SIGN_IN = 'ExpoWebBrowserRedirectHandle';
/** Long after the tab that opened it has closed it, unless that has been loaded anew. */
const UNTIL_FORGOTTEN_MS = 5000;

export function makeCallbackAddress(_scheme: string): string {
  return `${window.location.origin}${CALLBACK_PATH}`;
}

/**
 * The sign-in page opens in a window of its own and leads back to the app's address there. That window
 * only hands its address over and is closed: the app must not start in it a second time, least of all as whoever has
 * signed in in another tab meanwhile.
 */
export function isSignInWindow(): boolean {
  const signIn = new URLSearchParams(window.location.search).get('state');
  if (!window.opener || window.location.pathname !== CALLBACK_PATH || !signIn) return false;
  window.localStorage.setItem(LATEST_SIGN_IN, signIn);
  maybeCompleteAuthSession({ skipRedirectCheck: true });
  setTimeout(() => window.close(), UNTIL_FORGOTTEN_MS);
  return true;
}

/** Opened within the press; with the `options` the sign-in page comes into this window, and into no other. */
export function openSignInWindow() {
  const opened = openWithinPress(SIGN_IN_WINDOW, 'width=500,height=650');
  return {
    options: { windowName: SIGN_IN_WINDOW },
    isClosed: () => Boolean(opened?.closed),
    close: () => opened?.close(),
  };
}
