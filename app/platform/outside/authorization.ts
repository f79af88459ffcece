/** Where the sign-in page in the system browser leads back to. */
export function makeCallbackAddress(scheme: string): string {
  return `${scheme}://identity/callback`;
}

/** Phones come back to the app by themselves. */
export function isSignInWindow(): boolean {
  return false;
}
