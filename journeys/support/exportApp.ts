import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { BUNDLER_ENVIRONMENT, ROOT } from '../../scripts/packages.mjs';

/** Journeys use the app as it is built for the browser: WEB_APP names a folder with a finished one. */
export default function exportApp() {
  if (process.env.WEB_APP) return undefined;
  const folder = mkdtempSync(join(tmpdir(), 'dozara-web-'));
  execFileSync('expo', ['export', '--platform', 'web', '--output-dir', folder], {
    cwd: ROOT,
    env: BUNDLER_ENVIRONMENT,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  process.env.WEB_APP = folder;
  return () => rmSync(folder, { recursive: true });
}
