export function onUncaughtError(handle: (error: unknown) => void): void {
  window.addEventListener('error', (event) => {
    // Without a value it is the browser's own notice, such as a late resize observer.
    if (event.error) handle(event.error);
  });
}

export function setupUnhandledPromiseRejectionHandler(
  onUnhandled: (id: number, reason: unknown) => void,
): void {
  let lastId = 0;
  window.addEventListener('unhandledrejection', (event) => {
    event.preventDefault();
    lastId += 1;
    onUnhandled(lastId, event.reason);
  });
}
