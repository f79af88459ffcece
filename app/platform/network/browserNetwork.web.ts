/**
 * Where a browser knows the kind of its connection, the library listens to that alone: it stays the same
 * when the network comes back.
 */
export function watchBrowser(onChange: () => void): void {
  window.addEventListener('online', onChange);
  window.addEventListener('offline', onChange);
}
