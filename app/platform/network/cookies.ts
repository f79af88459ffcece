import CookieManager from '@preeternal/react-native-cookie-manager';

/** Those of server calls and those of web pages inside the app, which iOS keeps apart. */
export async function clearCookies(): Promise<void> {
  await CookieManager.clearAllStores();
}
