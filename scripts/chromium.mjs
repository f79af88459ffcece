import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { step } from './steps.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const ON_MAC = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const places = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  const found = [...places, ON_MAC].find(isProgram);
  if (found) return found;
  throw new Error(
    'The browser journeys need Chromium or Chrome, and none is on the PATH.\n' +
      'Install it (on Debian: apt-get install chromium), or name it: CHROMIUM_PATH=/path/to/it npm test',
  );
}

/** Installs the browser where that takes no question: on Debian, as root. */
export function chromiumStep() {
  const isDebianRoot = existsSync('/etc/debian_version') && process.getuid?.() === 0;
  if (!isDebianRoot || isInstalled()) return [];
  return [
    step(
      'Chromium is installed',
      'apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends chromium fonts-liberation',
    ),
  ];
}

function isInstalled() {
  try {
    return Boolean(findChromium());
  } catch {
    return false;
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
