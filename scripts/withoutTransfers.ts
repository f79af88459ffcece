import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';
import withXmlResource from './withXmlResource.ts';

const EVERYTHING = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `    <exclude domain="${domain}" path="." />\n`)
  .join('');

const RULES = `<data-extraction-rules>
  <cloud-backup>
${EVERYTHING}  </cloud-backup>
  <device-transfer>
${EVERYTHING}  </device-transfer>
</data-extraction-rules>
`;

/** From Android 12 on, an app that allows no backups is still copied to the owner's next phone. */
const withoutTransfers: ConfigPlugin = (config) =>
  withAndroidManifest(
    withXmlResource(config, { name: 'data_extraction_rules', text: RULES }),
    (mod) => {
      const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
      application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules';
      return mod;
    },
  );

export default withoutTransfers;
