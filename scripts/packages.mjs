// Runs before anything is installed, on whatever Node the machine has: plain JavaScript, no packages.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('..', import.meta.url));
const MODULES = join(ROOT, 'node_modules');

/** The project brings its own Node as a package: its programs come first for everything we start. */
export const ENVIRONMENT = {
  ...process.env,
  PATH: join(MODULES, '.bin') + delimiter + process.env.PATH,
};

/** For the bundler: no questions, no calls to its maker, and no settings from a developer's own `.env`. */
export const BUNDLER_ENVIRONMENT = {
  ...ENVIRONMENT,
  CI: '1',
  EXPO_NO_DOTENV: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
  // It would fetch a debugger in the background, which goes on without it.
  EXPO_UNSTABLE_HEADLESS: '1',
};

export function ensurePackages() {
  if (packagesMatchLockFile()) return;
  const isFresh = !existsSync(MODULES);
  console.log(
    isFresh ? 'Installing the packages (once) …' : 'The lock file changed: updating the packages …',
  );
  const { status } = spawnSync(
    'npm',
    [
      ...(isFresh ? ['ci'] : ['install', '--no-save']),
      '--no-audit',
      '--no-fund',
      '--loglevel=error',
    ],
    { cwd: ROOT, stdio: ['ignore', 'inherit', 'inherit'] },
  );
  if (status !== 0) stop('The packages could not be installed: see what npm says above.');
  if (!packagesMatchLockFile()) {
    stop('Some packages are still missing. Delete the folder node_modules and start again.');
  }
}

// npm writes its own record of what it has installed, once everything is in place.
function packagesMatchLockFile() {
  const installed = readLockedPackages(join(MODULES, '.package-lock.json'));
  const wanted = readLockedPackages(join(ROOT, 'package-lock.json'));
  return (
    existsSync(join(MODULES, 'node', 'bin', 'node')) &&
    Object.entries(wanted).every(
      ([path, { version, optional }]) =>
        path === '' || optional || installed[path]?.version === version,
    )
  );
}

/**
 * @param {string} path
 * @returns {Record<string, { version?: string, optional?: boolean }>}
 */
function readLockedPackages(path) {
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')).packages : {};
}

/**
 * @param {string} message
 * @returns {never}
 */
export function stop(message) {
  console.error(`\n${message}`);
  process.exit(1);
}
