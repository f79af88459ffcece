import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withInfoPlist,
} from 'expo/config-plugins';

interface PinnedKeys {
  host: string;
  /** The SHA-256 hashes of public keys, in Base64. */
  keys: string[];
}

/** Has the phones refuse the service's host unless its certificate has one of these keys. */
const withPinnedKeys: ConfigPlugin<PinnedKeys> = (config, { host, keys }) => {
  if (keys.length < 2) {
    throw new Error(
      'PINNED_KEYS needs a second key: replacing the only one would lock everyone out',
    );
  }

  const withIos = withInfoPlist(config, (mod) => {
    mod.modResults.NSAppTransportSecurity = {
      ...(mod.modResults.NSAppTransportSecurity as object),
      NSPinnedDomains: {
        [host]: { NSPinnedLeafIdentities: keys.map((key) => ({ 'SPKI-SHA256-BASE64': key })) },
      },
    };
    return mod;
  });

  const withRules = withDangerousMod(withIos, [
    'android',
    async (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      await mkdir(folder, { recursive: true });
      await writeFile(join(folder, 'network_security_config.xml'), androidRules(host, keys));
      return mod;
    },
  ]);

  return withAndroidManifest(withRules, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config';
    return mod;
  });
};

const androidRules = (host: string, keys: string[]) => `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
  <domain-config cleartextTrafficPermitted="false">
    <domain>${host}</domain>
    <pin-set>
${keys.map((key) => `      <pin digest="SHA-256">${key}</pin>`).join('\n')}
    </pin-set>
  </domain-config>
</network-security-config>
`;

export default withPinnedKeys;
