import { configureReachability } from 'app/platform/network/reachability';
import { getApiUrl } from './headers';

/** Online means that the service itself answers, not that there is some network. */
export function configureNetInfo(): void {
  configureReachability({
    url: `${getApiUrl()}appinfo/ping`,
    secondsBetweenChecksWhileUnreachable: 5,
    secondsBetweenChecksWhileReachable: 300,
    timeoutInSeconds: 60,
  });
}
