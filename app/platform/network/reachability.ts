import NetInfo from '@react-native-community/netinfo';
import { watchBrowser } from './browserNetwork';
import { type NetworkState, tellOnceSure } from './secondQuestion';

export type { NetworkState };

interface ReachabilityCheck {
  url: string;
  secondsBetweenChecksWhileUnreachable: number;
  secondsBetweenChecksWhileReachable: number;
  timeoutInSeconds: number;
}

let isConfigured = false;
let isConnected: boolean | null = null;

/** Whether the phone itself has no network: nothing that is sent now leaves it. */
export const isOffline = () => isConnected === false;

/** Only the first call counts: a second one would silence everyone who watches the network already. */
export function configureReachability(check: ReachabilityCheck): void {
  if (isConfigured) return;
  isConfigured = true;
  NetInfo.configure({
    reachabilityUrl: check.url,
    reachabilityMethod: 'GET',
    reachabilityTest: async ({ status }) => status === 200,
    reachabilityShortTimeout: check.secondsBetweenChecksWhileUnreachable * 1000,
    reachabilityLongTimeout: check.secondsBetweenChecksWhileReachable * 1000,
    reachabilityRequestTimeout: check.timeoutInSeconds * 1000,
    reachabilityShouldRun: () => true,
    shouldFetchWiFiSSID: false,
    useNativeReachability: false,
  });
  watchBrowser(checkNetworkNow);
  NetInfo.addEventListener((state) => {
    isConnected = state.isConnected;
  });
}

/** Tells the present state at once and every change after it, until the returned function is called. */
export function watchNetwork(onChange: (state: NetworkState) => void): () => void {
  const { hear, stop } = tellOnceSure(onChange, checkNetworkNow);
  const stopListening = NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
    hear({ isConnected, isInternetReachable }),
  );
  return () => {
    stopListening();
    stop();
  };
}

/** Asks again at once instead of at the next interval. */
export function checkNetworkNow(): void {
  NetInfo.refresh();
}
