import {
  dismissBrowser,
  getCustomTabsSupportingBrowsersAsync,
  openBrowserAsync,
} from 'expo-web-browser';
import { Platform } from 'react-native';

/** iOS always has one; on Android a browser has to lend it. */
export async function isInAppBrowserAvailable(): Promise<boolean> {
  if (Platform.OS !== 'android') return true;
  const { browserPackages } = await getCustomTabsSupportingBrowsersAsync();
  return browserPackages.length > 0;
}

/** Lays a web page over the app, with the browser's own cookies. */
export async function openInAppBrowser(url: string): Promise<void> {
  await openBrowserAsync(url);
}

/** On iOS. Android's is an app of its own, and stays behind when somebody opens ours. */
export async function closeInAppBrowser(): Promise<void> {
  if (Platform.OS !== 'ios') return;
  // It rejects when none is open.
  await dismissBrowser().catch(() => undefined);
}
