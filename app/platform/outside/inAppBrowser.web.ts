import { recordCall, steered } from '../twin';
import { openWithinPress, WINDOW_BLOCKED } from './openWithinPress';

export async function isInAppBrowserAvailable(): Promise<boolean> {
  return steered('inAppBrowser', true);
}

export function prepareInAppBrowser() {
  let waiting = openWithinPress('_blank');
  return {
    async open(url: string): Promise<void> {
      if (!waiting) throw Object.assign(new Error('No window'), { code: WINDOW_BLOCKED });
      if (waiting.closed) throw new Error('Window closed');
      recordCall('inAppBrowser', 'open', url);
      // The page must not reach the app by it.
      waiting.opener = null;
      waiting.location.href = url;
      waiting = null;
    },
    closeUnused: () => waiting?.close(),
  };
}
