import { NETWORK_UNREACHABLE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { prepareHome } from 'app/home';
import { isTablet, lockToPortrait } from 'app/platform/screen/screen';
import { hasSession } from 'app/session/auth';
import { fetchFeaturesAsync } from 'app/session/context';
import { initializeApplication } from 'app/session/lifecycle';
import { runFirstScreens } from 'app/session/navigation/screens';
import { askLikeLastTime, fetchAuthHeader } from 'app/session/server';
import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import type { Persistor } from './persistence';
import type { AppStore } from './store';

export enum AppLoadState {
  Loading,
  Loaded,
  LoadFailed,
}

const RETRY_MS = 30_000;

/**
 * Brings the saved state back, fetches the feature switches and then starts the application once.
 * Patient data is protected by one of the switches: without a first list nothing leaves the launch
 * screen, and the fetch is tried again whenever there is a reason to hope.
 */
export function useStart(store: AppStore, persistor: Persistor) {
  const [isRestored, setIsRestored] = useState(false);
  const [loadState, setLoadState] = useState(AppLoadState.Loading);
  const [failures, setFailures] = useState(0);
  const fetching = useRef<Promise<void>>(undefined);
  const hasLoaded = useRef(false);
  const isLoaded = loadState === AppLoadState.Loaded;

  /** Whoever asks meanwhile waits for the same answer. */
  const fetchSwitches = useCallback(
    function fetchSwitches(): Promise<void> {
      async function ask() {
        try {
          await store.dispatch(fetchFeaturesAsync({ isWayIn: !hasLoaded.current }));
          hasLoaded.current = true;
          setLoadState(AppLoadState.Loaded);
        } catch {
          setFailures((count) => count + 1);
          // Once loaded, the switches of the last answer stay in force.
          setLoadState((state) =>
            state === AppLoadState.Loaded ? state : AppLoadState.LoadFailed,
          );
        } finally {
          fetching.current = undefined;
        }
      }
      fetching.current ??= ask();
      return fetching.current;
    },
    [store],
  );

  useEffect(
    function restoreThenFetch() {
      persistor.restored.then(() => {
        setIsRestored(true);
        if (!isTablet()) lockToPortrait();
        fetchSwitches();
        // A token that has grown old since the last launch is renewed meanwhile.
        fetchAuthHeader().catch(() => {});
        // Without it the start takes as long as it would.
        askLikeLastTime().catch(() => {});
      });
    },
    [persistor, fetchSwitches],
  );

  useEffect(() => (isRestored ? persistor.followOtherTabs() : undefined), [isRestored, persistor]);

  useEffect(
    function prepareWhileWaiting() {
      if (!isRestored || !hasSession(store.getState())) return;
      // Without it Home reads the same once it is drawn.
      store.dispatch(prepareHome()).catch(() => {});
      runFirstScreens();
    },
    [isRestored, store],
  );

  useEffect(
    function startOnce() {
      if (isLoaded) store.dispatch(initializeApplication());
    },
    [isLoaded, store],
  );

  useOnReturnToForeground(function refreshSwitches() {
    if (isRestored) fetchSwitches();
  });

  useEventListener(NETWORK_UNREACHABLE_EVENT, function retryWhenBack(network) {
    if (loadState === AppLoadState.LoadFailed && network?.isInternetReachable) fetchSwitches();
  });

  useEffect(
    // A service that can be reached, but only answers with failures, tells nobody that it is well again.
    function tryAgainLater() {
      if (failures === 0 || loadState !== AppLoadState.LoadFailed) return undefined;
      const timer = setTimeout(
        function retryInFront() {
          if (AppState.currentState !== 'background') fetchSwitches();
        },
        RETRY_MS * (1 + Math.random()),
      );
      return () => clearTimeout(timer);
    },
    [failures, loadState, fetchSwitches],
  );

  return { isRestored, loadState, tryAgain: fetchSwitches };
}

/** From the background straight to the front; a look at the app switcher isn't a return. */
function useOnReturnToForeground(onReturn: () => void) {
  const latest = useRef(onReturn);
  latest.current = onReturn;

  useEffect(function watchAppState() {
    let last = AppState.currentState;
    const subscription = AppState.addEventListener('change', (next) => {
      if (last === 'background' && next === 'active') latest.current();
      last = next;
    });
    return () => subscription.remove();
  }, []);
}
