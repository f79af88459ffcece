import { maybeCompleteAuthSession } from 'expo-web-browser';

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
