import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const ANCHOR = '    super.onCreate(null)\n';
const HIDE = '    if (Build.VERSION.SDK_INT >= 33) setRecentsScreenshotEnabled(false)\n';

/** Android keeps a picture of every app that was left. Ours may show a patient: from 13 on it has none. */
const withoutRecentsPicture: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes(HIDE)) return mod;
    if (!contents.includes(ANCHOR))
      throw new Error(`No place to hide the picture after "${ANCHOR}"`);
    mod.modResults.contents = contents.replace(ANCHOR, ANCHOR + HIDE);
    return mod;
  });

export default withoutRecentsPicture;
