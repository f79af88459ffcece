interface RejectionTracking {
  allRejections: boolean;
  onUnhandled: (id: number, reason: unknown) => void;
  onHandled: (id: number) => void;
}

interface Engine {
  HermesInternal?: { enablePromiseRejectionTracker?: (options: RejectionTracking) => void };
}

export function onUncaughtError(handle: (error: unknown) => void): void {
  const showToDeveloper = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    handle(error);
    // In a release this handler would end the app, with whatever its user was typing.
    if (__DEV__) showToDeveloper(error, isFatal);
  });
}

/** React Native itself turns the tracking on in development only. */
export function setupUnhandledPromiseRejectionHandler(
  onUnhandled: (id: number, reason: unknown) => void,
): void {
  const { HermesInternal: hermes } = globalThis as Engine;
  hermes?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled,
    onHandled: () => {},
  });
}
