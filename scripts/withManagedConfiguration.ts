import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';
import withXmlResource from './withXmlResource.ts';

// Android hands an app only those settings of the device management that it has declared.
const RESTRICTIONS = `<restrictions xmlns:android="http://schemas.android.com/apk/res/android">
  <restriction
    android:key="dozaraMdmKey"
    android:title="@string/app_name"
    android:restrictionType="string" />
</restrictions>
`;

/** Lets an organisation's device management give the app its key on Android; iOS needs nothing. */
const withManagedConfiguration: ConfigPlugin = (config) => {
  const withDeclaration = withXmlResource(config, { name: 'app_restrictions', text: RESTRICTIONS });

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
