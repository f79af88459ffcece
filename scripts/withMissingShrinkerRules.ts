import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

const SETTING = 'android.proguard.failOnMissingFiles';

/**
 * The error-reporting package names a file of rules for shrinking that it doesn't bring. A release build for Android
 * would end there.
 */
const withMissingShrinkerRules: ConfigPlugin = (config) =>
  withGradleProperties(config, (mod) => {
    const others = mod.modResults.filter(
      (item) => item.type !== 'property' || item.key !== SETTING,
    );
    mod.modResults = [...others, { type: 'property', key: SETTING, value: 'false' }];
    return mod;
  });

export default withMissingShrinkerRules;
