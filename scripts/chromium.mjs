import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { stop } from './packages.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const MAC = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

/** @returns {string | undefined} */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [...NAMES.flatMap((name) => folders.map((folder) => join(folder, name))), MAC].find(
    isProgram,
  );
}

/** On Debian as root the missing browser is installed; elsewhere we say what to do. */
export function ensureChromium() {
  if (findChromium()) return;
  if (!existsSync('/etc/debian_version') || process.getuid?.() !== 0) {
    stop(
      'The browser journeys need Chromium or Chrome, and none is on the PATH.\n' +
        'Install it (Debian, Ubuntu: apt-get install chromium), or name it: CHROMIUM_PATH=/path/to/chrome npm test',
    );
  }
  console.log('Installing Chromium for the browser journeys (once) …');
  for (const command of [
    'apt-get update',
    'apt-get install -y --no-install-recommends chromium fonts-liberation',
  ]) {
    const { status, stdout, stderr } = spawnSync(command, {
      shell: true,
      encoding: 'utf8',
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
    if (status !== 0) stop(`"${command}" failed:\n${stdout}${stderr}`);
  }
}

/** @param {string} path */
function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
