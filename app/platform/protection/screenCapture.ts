import { requireNativeModule } from 'expo';
import { enableAppSwitcherProtectionAsync } from 'expo-screen-capture';
import { AppState, Platform } from 'react-native';

interface ScreenCaptureModule {
  allowScreenCapture: () => Promise<void>;
  preventScreenCapture: () => Promise<void>;
}

/** The package's own functions do nothing when they believe that the window is blocked already. */
const screenCapture = () => requireNativeModule<ScreenCaptureModule>('ExpoScreenCapture');

let isBlocked = false;

/** While it is disabled, Android also leaves the app's picture out of the list of recent apps. */
export const ToggleAndroidScreenshots = {
  enable(): Promise<void> {
    isBlocked = false;
    return screenCapture().allowScreenCapture();
  },
  disable(): Promise<void> {
    isBlocked = true;
    return screenCapture().preventScreenCapture();
  },
};

/** After a change of the font size, among others, Android makes the app's window anew, and without the block. */
AppState.addEventListener('change', function blockNewWindow(state) {
  if (state === 'active' && isBlocked) ToggleAndroidScreenshots.disable().catch(() => {});
});

/** iOS may take its picture of the app before the app's own cover is drawn: this one it draws itself. */
export function blurInAppSwitcher(): void {
  if (Platform.OS === 'ios') enableAppSwitcherProtectionAsync(1).catch(() => {});
}
