import { DozaraConfig } from 'app/foundation/config';
import { ColorScheme, DozaraToast } from 'app/kit';
import { readAppIdentity } from 'app/platform/device/device';
import { openOutside } from 'app/platform/outside/openOutside';
import { Platform } from 'react-native';

/** Some hospitals' phones have no store: whoever pressed "Update" there is told so. */
export async function openDozaraInAppStore(): Promise<void> {
  const page =
    Platform.OS === 'ios'
      ? `itms-apps://apps.apple.com/app/id${DozaraConfig.appStoreId}`
      : `market://details?id=${readAppIdentity().applicationIdentifier}`;
  if (await openOutside(page)) return;
  DozaraToast.show({
    title: "This device can't open the app store.",
    description: 'Ask your administrator how to update Dozara.',
    colorScheme: ColorScheme.Warning,
  });
}
