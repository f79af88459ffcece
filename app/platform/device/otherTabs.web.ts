import { loadAnew } from '../network/newRelease';

/** The app may be open in several tabs of a browser, and all of them share what is stored. */
export const hasOtherTabs = true;

/** Calls `hear` when another tab has stored something under this key, or may have while this one slept. */
export function watchOtherTabs(key: string, hear: () => void): () => void {
  function onStorage(event: StorageEvent) {
    // Without a key, all was thrown away.
    if (event.key === key || event.key === null) hear();
  }
  function onVisibilityChange() {
    if (document.visibilityState === 'visible') hear();
  }
  window.addEventListener('storage', onStorage);
  window.addEventListener('pageshow', hear);
  document.addEventListener('visibilitychange', onVisibilityChange);

  return function stop() {
    window.removeEventListener('storage', onStorage);
    window.removeEventListener('pageshow', hear);
    document.removeEventListener('visibilitychange', onVisibilityChange);
  };
}

/** A tab that the browser has put to sleep keeps the others waiting no longer than a call may take. */
const PATIENCE_MS = 60_000;
/** What one tab stores can be read by the others a moment later. */
const UNTIL_READABLE_MS = 100;

/** Only one tab at a time takes a step of this name. The next one also waits for `finish`, but nobody here does. */
export async function inTurnWithTabs<Result>(
  name: string,
  step: () => Promise<Result>,
  finish?: () => Promise<void>,
): Promise<Result> {
  // Old browsers, and addresses that aren't safe, have none.
  if (!navigator.locks) return step();

  return new Promise<Result>((resolve, reject) => {
    const patience = new AbortController();
    const timer = setTimeout(() => patience.abort(), PATIENCE_MS);
    let taken: Promise<void> | undefined;
    const take = () => {
      clearTimeout(timer);
      taken ??= step().then(resolve, reject);
      return taken;
    };
    navigator.locks
      .request(name, { signal: patience.signal }, async () => {
        await take();
        await finish?.();
        await new Promise((end) => setTimeout(end, UNTIL_READABLE_MS));
      })
      .catch(take);
  });
}

/** What is on the page is for nobody's eyes any more, however long the next one takes to come. */
export function startOver(): void {
  document.documentElement.hidden = true;
  loadAnew();
}
