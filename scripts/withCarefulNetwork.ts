import { type ConfigPlugin, withAppDelegate, withMainApplication } from 'expo/config-plugins';
import { insertAfter } from './insertAfter.ts';

/**
 * By itself the `fetch` of both phones keeps the service's answers on the disk, readable and beyond the
 * sign-out. Every client that scripts can reach is made without a cache, and what earlier versions
 * left there is deleted. Android's would also send a message twice, and wait on dead connections.
 */
const withCarefulNetwork: ConfigPlugin = (config) => {
  const withAndroid = withMainApplication(config, (mod) => {
    mod.modResults.contents = insertAfter(mod.modResults.contents, '    super.onCreate()\n', [
      '    com.dozara.abilities.CarefulNetwork.begin(this)',
    ]);
    return mod;
  });

  return withAppDelegate(withAndroid, (mod) => {
    mod.modResults.contents = insertAfter(mod.modResults.contents, '  ) -> Bool {\n', [
      // Deleted before anything opens it.
      '    let httpCache = "\\(NSHomeDirectory())/Library/Caches/\\(Bundle.main.bundleIdentifier ?? "")"',
      '    for name in ["Cache.db", "Cache.db-shm", "Cache.db-wal", "fsCachedData"] {',
      '      try? FileManager.default.removeItem(atPath: "\\(httpCache)/\\(name)")',
      '    }',
      '    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0, directory: nil)',
    ]);
    return mod;
  });
};

export default withCarefulNetwork;
