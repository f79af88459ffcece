/** The program's name changes with each release. The server of the developers has no such names. */
const PROGRAM = /\/index-[0-9a-f]{32}\.js/;

/**
 * A browser fetches much of the app only when it's needed, and by then the server may have a new release alone. Tells
 * it whenever such a file is gone; with a lost connection nobody can know.
 */
export function watchForNewRelease(tell: () => void): void {
  let isLooking = false;
  async function lookForRelease({ target, error }: ErrorEvent) {
    // Some servers answer with the page in place of a file that they don't have.
    const isFile = target instanceof HTMLScriptElement || error instanceof SyntaxError;
    if (!isFile || isLooking) return;
    isLooking = true;
    if (await hasNewRelease()) tell();
    isLooking = false;
  }
  // What happens to an element reaches the window only on its way down.
  window.addEventListener('error', lookForRelease, true);
}

async function hasNewRelease(): Promise<boolean> {
  const read = async () => (await fetch(window.location.href, { cache: 'no-store' })).text();
  const newest = PROGRAM.exec(await read().catch(() => ''))?.[0];
  return newest !== undefined && !document.body.innerHTML.includes(newest);
}

export const loadAnew = (): void => window.location.reload();
