import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';
import { insertAfter } from './insertAfter.ts';

/**
 * The app has no dark look. On Android phones that are set to one, what the app leaves to the phone, such as the
 * texts that fields begin with, would be white on its white pages. iPhones are told by the Info.plist.
 */
const withLightLook: ConfigPlugin = (config) =>
  withMainApplication(config, (mod) => {
    mod.modResults.contents = insertAfter(mod.modResults.contents, '    super.onCreate()\n', [
      '    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(',
      '      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_NO',
      '    )',
    ]);
    return mod;
  });

export default withLightLook;
