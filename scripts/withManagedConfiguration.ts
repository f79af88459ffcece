import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
} from 'expo/config-plugins';

// Android hands an app only those settings of the device management that it has declared.
const RESTRICTIONS = `<?xml version="1.0" encoding="utf-8"?>
<restrictions xmlns:android="http://schemas.android.com/apk/res/android">
  <restriction
    android:key="dozaraMdmKey"
    android:title="@string/app_name"
    android:restrictionType="string" />
</restrictions>
`;

/** Lets an organisation's device management give the app its key on Android; iOS needs nothing. */
const withManagedConfiguration: ConfigPlugin = (config) => {
  const withDeclaration = withDangerousMod(config, [
    'android',
    async (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      await mkdir(folder, { recursive: true });
      await writeFile(join(folder, 'app_restrictions.xml'), RESTRICTIONS);
      return mod;
    },
  ]);

  return withAndroidManifest(withDeclaration, (mod) => {
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults),
      'android.content.APP_RESTRICTIONS',
      '@xml/app_restrictions',
      'resource',
    );
    return mod;
  });
};

export default withManagedConfiguration;
