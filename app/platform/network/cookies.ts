import { Networking } from 'react-native';

/** Those of the app's own calls; on Android also those of web pages, which keep none on iOS. */
export const clearCookies = (): Promise<void> =>
  new Promise((done) => Networking.clearCookies(() => done()));
