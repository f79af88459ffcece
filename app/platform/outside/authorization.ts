/** Where the sign-in page in the system browser leads back to. */
export function makeCallbackAddress(scheme: string): string {
  return `${scheme}://identity/callback`;
}

/** Phones come back to the app by themselves. */
export function isSignInWindow(): boolean {
  return false;
}

/** Phones open their browser whenever the app asks for it. */
export function openSignInWindow() {
  return { options: {}, isClosed: () => false, close() {} };
}
