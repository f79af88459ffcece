import { recordCall, steered } from '../twin';

export async function isInAppBrowserAvailable(): Promise<boolean> {
  return steered('inAppBrowser', true);
}

export async function openInAppBrowser(url: string): Promise<void> {
  recordCall('inAppBrowser', 'open', url);
  window.open(url, '_blank', 'noopener');
}
