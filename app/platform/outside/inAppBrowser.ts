import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Platform } from 'react-native';
import { inPhoneSheet } from '../screen/phoneSheets';

/** iOS always has one; on Android a browser has to lend it. */
export async function isInAppBrowserAvailable(): Promise<boolean> {
  if (Platform.OS !== 'android') return true;
  const { browserPackages } = await getCustomTabsSupportingBrowsersAsync();
  return browserPackages.length > 0;
}

/**
 * Lays a web page over the app, with the browser's own cookies. Called within the press, before any `await`; `open` may
 * follow once the address is known. `closeUnused` is for when it never is.
 */
export function prepareInAppBrowser() {
  return {
    async open(url: string): Promise<void> {
      await inPhoneSheet(() => openBrowserAsync(url));
    },
    closeUnused() {},
  };
}
