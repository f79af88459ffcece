import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const BROWSER = 'expo.modules.webbrowser.BrowserProxyActivity';

/**
 * Up to Android 10 another app can lay a page of its own over this one, such as a false PIN screen: it names the app's
 * task as its own ("affinity"). Tasks without a name can't be named. Links and notifications find the app by its
 * activity. The browser in which people sign in has a task that its package names.
 */
const withoutForeignPages: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:taskAffinity'] = '';
    const others = application.activity?.filter(({ $ }) => $['android:name'] !== BROWSER);
    const browser = {
      $: {
        'android:name': BROWSER,
        'android:taskAffinity': '',
        'tools:replace': 'android:taskAffinity',
      },
    };
    application.activity = [...(others ?? []), browser];
    return mod;
  });

export default withoutForeignPages;
