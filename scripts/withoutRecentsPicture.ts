import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';
import { insertAfter } from './insertAfter.ts';

/** Android keeps a picture of every app that was left. Ours may show a patient: from 13 on it has none. */
const withoutRecentsPicture: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    mod.modResults.contents = insertAfter(mod.modResults.contents, '    super.onCreate(null)\n', [
      '    if (Build.VERSION.SDK_INT >= 33) setRecentsScreenshotEnabled(false)',
    ]);
    return mod;
  });

export default withoutRecentsPicture;
