import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

/** While it is disabled, Android also leaves the app's picture out of the list of recent apps. */
export const ToggleAndroidScreenshots = {
  enable: (): Promise<void> => allowScreenCaptureAsync(),
  disable: (): Promise<void> => preventScreenCaptureAsync(),
};
