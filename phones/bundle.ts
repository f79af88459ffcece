import { spawnSync } from 'node:child_process';
import { globSync } from 'node:fs';
import { join } from 'node:path';
import { BUNDLER_ENVIRONMENT, ROOT } from '../scripts/packages.mjs';
import type { Platform } from './native/nativeModules.ts';

/** Not where the browser's is: journeys may still need that. PHONE_APP names a folder with a finished one. */
const FOLDER = process.env.PHONE_APP ?? 'artifacts/phones';

/** The app's code as phones get it, but for the last step: as JavaScript, which Node can run. */
export function findBundle(platform: Platform) {
  const [bundle] = globSync(join(ROOT, FOLDER, '_expo/static/js', platform, '*.js'));
  if (!bundle) throw new Error('There is no bundle to try: `npm run phones` makes one.');
  return bundle;
}

export function exportBundles() {
  if (process.env.PHONE_APP) return;
  run(`expo export --platform android --platform ios --no-bytecode --output-dir ${FOLDER}`);
}

export function run(command: string) {
  const options = { cwd: ROOT, env: BUNDLER_ENVIRONMENT, stdio: 'inherit', shell: true } as const;
  const { status } = spawnSync(command, options);
  if (status !== 0) process.exit(1);
}
