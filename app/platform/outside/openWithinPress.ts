/**
 * Safari opens a window only while somebody presses, never after an answer. So whoever has to ask for the address first
 * opens an empty one right away, before any `await`, and sends it on later.
 */
export function openWithinPress(name: string, features?: string): Window | null {
  return window.open('', name, features);
}
