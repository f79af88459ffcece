import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withInfoPlist,
} from 'expo/config-plugins';
import withXmlResource from './withXmlResource.ts';

interface Pinning {
  /** Such as `api.example.org:KEY,KEY identity.example.org:KEY,KEY`. */
  pinnedKeys: string;
  /** Where the tokens go: a host that is left out would be open to whoever stands in between. */
  addresses: string[];
}

/** By host: the SHA-256 hashes of public keys, in Base64. */
type PinnedKeys = Record<string, string[]>;

/** Has the phones refuse each of the hosts unless its certificate has one of its keys. */
const withPinnedKeys: ConfigPlugin<Pinning> = (config, pinning) => {
  const pinnedKeys = readPinnedKeys(pinning);
  const withIos = withInfoPlist(config, (mod) => {
    const domains = Object.entries(pinnedKeys).map(([host, keys]) => [
      host,
      { NSPinnedLeafIdentities: keys.map((key) => ({ 'SPKI-SHA256-BASE64': key })) },
    ]);
    mod.modResults.NSAppTransportSecurity = {
      ...(mod.modResults.NSAppTransportSecurity as object),
      NSPinnedDomains: Object.fromEntries(domains),
    };
    return mod;
  });

  const withRules = withXmlResource(withIos, {
    name: 'network_security_config',
    text: androidRules(pinnedKeys),
  });

  return withAndroidManifest(withRules, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config';
    return mod;
  });
};

function readPinnedKeys({ pinnedKeys: setting, addresses }: Pinning): PinnedKeys {
  const pinnedKeys: PinnedKeys = {};
  for (const entry of setting.trim().split(/\s+/)) {
    const [host = '', keys = ''] = entry.split(':');
    pinnedKeys[host] = keys.split(',').filter(Boolean);
  }
  for (const host of addresses.map((address) => new URL(address).hostname)) {
    pinnedKeys[host] ??= [];
  }

  for (const [host, keys] of Object.entries(pinnedKeys)) {
    if (keys.length >= 2) continue;
    throw new Error(
      `PINNED_KEYS needs two keys for "${host}": replacing the only one would lock everyone out`,
    );
  }
  return pinnedKeys;
}

const androidRules = (pinnedKeys: PinnedKeys) => `<network-security-config>
${Object.entries(pinnedKeys).map(androidRule).join('\n')}
</network-security-config>
`;

const androidRule = ([host, keys]: [
  string,
  string[],
]) => `  <domain-config cleartextTrafficPermitted="false">
    <domain>${host}</domain>
    <pin-set>
${keys.map((key) => `      <pin digest="SHA-256">${key}</pin>`).join('\n')}
    </pin-set>
  </domain-config>`;

export default withPinnedKeys;
