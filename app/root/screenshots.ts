import { DozaraConfig } from 'app/foundation/config';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { readAppIdentity } from 'app/platform/device/device';
import { ToggleAndroidScreenshots } from 'app/platform/protection/screenCapture';
import { isNeverCaptured } from 'app/session/place';

/** With its feature switch off the app never touches screen capture. */
export const AndroidScreenshots = {
  isFeatureFlagOn(state: RootState): boolean {
    return isFeatureEnabled(state, FeatureKey.MobileEnableAndroidScreenshot);
  },

  enable(state: RootState): void {
    if (AndroidScreenshots.isFeatureFlagOn(state)) warnOnFailure(ToggleAndroidScreenshots.enable());
  },

  disable(state: RootState): void {
    if (AndroidScreenshots.isFeatureFlagOn(state)) {
      warnOnFailure(ToggleAndroidScreenshots.disable());
    }
  },

  toggleScreenshotsForCurrentRoute(routeName: string, state: RootState): void {
    if (readAppIdentity().platform !== 'android') return;

    const isBlocked = isNeverCaptured(routeName) && !DozaraConfig.androidScreenshotsEnabled;
    if (isBlocked) AndroidScreenshots.disable(state);
    else AndroidScreenshots.enable(state);
  },
};

function warnOnFailure(switching: Promise<void>): void {
  switching.catch((error) => Log.warn(error, { logTag: 'AndroidScreenshots' }));
}
