import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Platform } from 'react-native';
import { inPhoneSheet } from '../screen/phoneSheets';

/** iOS always has one; on Android a browser has to lend it. */
export async function isInAppBrowserAvailable(): Promise<boolean> {
  if (Platform.OS !== 'android') return true;
  const { browserPackages } = await getCustomTabsSupportingBrowsersAsync();
  return browserPackages.length > 0;
}

/** Lays a web page over the app, with the browser's own cookies. */
export async function openInAppBrowser(url: string): Promise<void> {
  await inPhoneSheet(() => openBrowserAsync(url));
}
