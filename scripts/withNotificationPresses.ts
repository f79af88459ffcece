import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const TYPES = ['NEW_NOTIFICATION_CENTER_ITEM', 'NEW_MESSAGE', 'TIME_CLOCK'];

/**
 * The service names what a notification opens on Android: the app's identifier, and its own type. Whoever
 * presses one whose name the app hasn't declared sees nothing happen.
 */
const withNotificationPresses: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const names = TYPES.map((type) => `${config.android?.package}.${type}`);
    const others = activity['intent-filter']?.filter(
      ({ action }) => !action?.some(({ $ }) => names.includes($['android:name'])),
    );
    const filter = {
      action: names.map((name) => ({ $: { 'android:name': name } })),
      category: [{ $: { 'android:name': 'android.intent.category.DEFAULT' } }],
    };
    activity['intent-filter'] = [...(others ?? []), filter];
    return mod;
  });

export default withNotificationPresses;
