import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { Log } from 'app/foundation/log';

/** The secrets of a sign-in that somebody has begun in the browser: only with them does its answer count. */
interface BegunSignIn {
  state: string;
  nonce: string;
  codeVerifier: string;
  begunAt: number;
}

const STORED_AS = '@Dozara:BegunSignIns';
/** Long enough to fetch a code from another app. */
const LIFETIME_MS = 10 * 60_000;
/** Whoever presses "Log In" again may still go on with the first page. */
const MOST_KEPT = 3;

let begun: BegunSignIn[] | undefined;

/** Android may end the app while the browser is open, so the phone keeps them as well. */
async function readBegun(): Promise<BegunSignIn[]> {
  const stored = begun ? null : await encryptedStorage.getItem(STORED_AS).catch(() => null);
  begun ??= JSON.parse(stored ?? '[]') as BegunSignIn[];
  const now = Date.now();
  return begun.filter(({ begunAt }) => begunAt <= now && now - begunAt < LIFETIME_MS);
}

export async function keepBegunSignIn(signIn: Omit<BegunSignIn, 'begunAt'>): Promise<void> {
  const others = await readBegun();
  begun = [{ ...signIn, begunAt: Date.now() }, ...others].slice(0, MOST_KEPT);
  // On a full phone it has to end before the app does.
  await encryptedStorage.setItem(STORED_AS, JSON.stringify(begun)).catch(warn);
}

export async function isSignInBegun(state: string | null): Promise<boolean> {
  return (await readBegun()).some((one) => one.state === state);
}

/** Each counts once, and the first answer ends them all: another page may be in somebody else's hands by then. */
export async function takeBegunSignIn(state: string | null): Promise<BegunSignIn | undefined> {
  const signIn = (await readBegun()).find((one) => one.state === state);
  // Whoever asked at the same moment may have it already.
  if (!signIn || !begun?.includes(signIn)) return undefined;
  // The identity provider takes each answer once, too.
  await forgetBegunSignIns().catch(warn);
  return signIn;
}

export async function forgetBegunSignIns(): Promise<void> {
  begun = [];
  await encryptedStorage.removeItem(STORED_AS);
}

const warn = (error: Error) => Log.warn(error, { logTag: 'Identity' });
