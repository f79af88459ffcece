import { recordCall, steered } from '../twin';
import { openWithinPress } from './openWithinPress';

export async function isInAppBrowserAvailable(): Promise<boolean> {
  return steered('inAppBrowser', true);
}

export function prepareInAppBrowser() {
  let waiting = openWithinPress('_blank');
  return {
    async open(url: string): Promise<void> {
      if (!waiting || waiting.closed) throw new Error('No window');
      recordCall('inAppBrowser', 'open', url);
      // The page must not reach the app by it.
      waiting.opener = null;
      waiting.location.href = url;
      waiting = null;
    },
    closeUnused: () => waiting?.close(),
  };
}
