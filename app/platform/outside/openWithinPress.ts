/** The code of the error when a browser opens no window at all, as somebody may have set it. */
export const WINDOW_BLOCKED = 'ERR_WEB_BROWSER_BLOCKED';

/**
 * Safari opens a window only while somebody presses, never after an answer. So whoever has to ask for the address first
 * opens an empty one right away, before any `await`, and sends it on later.
 */
export function openWithinPress(name: string, features?: string): Window | null {
  return window.open('', name, features);
}
