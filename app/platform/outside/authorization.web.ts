import { maybeCompleteAuthSession } from 'expo-web-browser';
import { openWithinPress } from './openWithinPress';

const SIGN_IN_WINDOW = 'dozara-sign-in';

export function makeCallbackAddress(_scheme: string): string {
  return `${window.location.origin}/identity/callback`;
}

/**
 * The sign-in page opens in a window of its own and leads back to the app's address there. That window
 * only hands its address over and is closed: the app must not start in it a second time.
 */
export function isSignInWindow(): boolean {
  return maybeCompleteAuthSession().type === 'success';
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
