import {
  allowScreenCaptureAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { Platform } from 'react-native';

/** While it is disabled, Android also leaves the app's picture out of the list of recent apps. */
export const ToggleAndroidScreenshots = {
  enable: (): Promise<void> => allowScreenCaptureAsync(),
  disable: (): Promise<void> => preventScreenCaptureAsync(),
};

/** iOS may take its picture of the app before the app's own cover is drawn: this one it draws itself. */
export function blurInAppSwitcher(): void {
  if (Platform.OS === 'ios') enableAppSwitcherProtectionAsync(1).catch(() => {});
}
