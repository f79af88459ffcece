import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const PERMISSION = 'android.permission.WRITE_EXTERNAL_STORAGE';
const LAST_OLD_VERSION = '28';

/** Before Android 10 an app has to ask before it may put a file among the person's downloads. */
const withDownloadsOnOldPhones: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const others = manifest['uses-permission']?.filter(({ $ }) => $['android:name'] !== PERMISSION);
    const limited = {
      'android:name': PERMISSION,
      'android:maxSdkVersion': LAST_OLD_VERSION,
      // Packages ask for longer.
      'tools:replace': 'android:maxSdkVersion',
    };
    manifest['uses-permission'] = [...(others ?? []), { $: limited }];
    return mod;
  });

export default withDownloadsOnOldPhones;
