import NetInfo from '@react-native-community/netinfo';
import { AppState } from 'react-native';
import { watchBrowser } from './browserNetwork';
import { createServiceCheck, type ServiceCheck } from './serviceCheck';

/** Null while not known yet. */
export interface NetworkState {
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
}

let state: NetworkState | undefined;
let isConfigured = false;
const watchers = new Set<(state: NetworkState) => void>();

/** Whether the phone itself has no network: nothing that is sent now leaves it. */
export const isOffline = () => state?.isConnected === false;

/** Only the first call counts. */
export function configureReachability(check: ServiceCheck): void {
  if (isConfigured) return;
  isConfigured = true;
  // The library would take Android's own opinion of a network for the service's answer, so it only tells of networks.
  NetInfo.configure({
    reachabilityShouldRun: () => false,
    shouldFetchWiFiSSID: false,
    useNativeReachability: false,
  });

  const service = createServiceCheck(check, function tellAnswer(isInternetReachable) {
    if (state && state.isInternetReachable !== isInternetReachable) {
      tell({ ...state, isInternetReachable });
    }
  });

  function askInNewNetwork({ isConnected }: Pick<NetworkState, 'isConnected'>) {
    if (isConnected === false) {
      service.stop();
      tell({ isConnected, isInternetReachable: false });
    } else {
      tell({ isConnected, isInternetReachable: state?.isInternetReachable || null });
      service.askNow();
    }
  }
  // Who listens before the first state is known hears it three times.
  NetInfo.fetch().then(() => NetInfo.addEventListener(askInNewNetwork));
  watchBrowser(checkNetworkNow);
  AppState.addEventListener('change', function askForWhoeverComesBack(next) {
    if (next === 'active' && state?.isConnected && state.isInternetReachable === false) {
      service.askNow();
    }
  });
}

function tell(next: NetworkState): void {
  state = next;
  for (const onChange of watchers) onChange(next);
}

/** Tells the present state at once and every change after it, until the returned function is called. */
export function watchNetwork(onChange: (state: NetworkState) => void): () => void {
  watchers.add(onChange);
  if (state) onChange(state);
  return () => watchers.delete(onChange);
}

/** Asks again at once instead of at the next interval. */
export function checkNetworkNow(): void {
  NetInfo.refresh();
}
