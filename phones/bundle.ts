import { globSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from '../scripts/packages.mjs';
import type { Platform } from './nativeModules.ts';

/** The app's code as phones get it, but for the last step: as JavaScript, which Node can run. */
export function findBundle(platform: Platform) {
  const [bundle] = globSync(join(ROOT, 'dist/_expo/static/js', platform, '*.js'));
  if (!bundle) throw new Error('There is no bundle to try: `npm run phones` makes one.');
  return bundle;
}
