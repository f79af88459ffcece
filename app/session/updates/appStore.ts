import { DozaraConfig } from 'app/foundation/config';
import { readAppIdentity } from 'app/platform/device';
import { Linking, Platform } from 'react-native';

export function openDozaraInAppStore(): Promise<unknown> {
  return Linking.openURL(
    Platform.OS === 'ios'
      ? `itms-apps://apps.apple.com/app/id${DozaraConfig.appStoreId}`
      : `market://details?id=${readAppIdentity().applicationIdentifier}`,
  );
}
