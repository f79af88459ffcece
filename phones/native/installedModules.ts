import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from '../../scripts/packages.mjs';
import type { Platform } from './nativeModules.ts';

const NAME = /(?:Name\(|@ExpoModule\(|\b(?:moduleName|MODULE_NAME) = )"(\w+)"/g;

/** A module is there on a phone only if the native code of an installed package names it. */
export function findInstalledModules(platform: Platform) {
  const files = globSync(`{node_modules/expo*,modules/*}/${platform}/**/*.{kt,swift}`, {
    cwd: ROOT,
  });
  return new Set(
    files.flatMap((file) =>
      Array.from(readFileSync(join(ROOT, file), 'utf8').matchAll(NAME), ([, name]) => name),
    ),
  );
}
