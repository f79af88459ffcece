import { execFile } from 'node:child_process';
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { BUNDLER_ENVIRONMENT, ROOT } from '../scripts/packages.mjs';

const HTML =
  '<!doctype html><html><head><meta name="viewport" content="width=device-width"><style>html,body,#root{height:100%;margin:0}#root{display:flex}</style></head><body><div id="root"></div><script src="/page.js"></script></body></html>';

/** The app as it is shipped, with maps that tell which code its bytes come from. */
export async function buildApp(folder: string, platform: 'web' | 'all') {
  await expo('export', '--platform', platform, '--source-maps', '--output-dir', folder);
}

/** A page of bench/pages, built as the app is. */
export async function buildPage(name: string, folder: string) {
  const entry = `bench/pages/${name}.tsx`;
  const bundle = join(folder, 'page.js');
  await mkdir(folder);
  await writeFile(join(folder, 'index.html'), HTML);
  await expo(
    ...['export:embed', '--platform', 'web', '--dev', 'false', '--minify', 'true'],
    ...['--entry-file', entry, '--bundle-output', bundle],
  );
}

function expo(...words: string[]) {
  const options = { cwd: ROOT, env: BUNDLER_ENVIRONMENT, maxBuffer: 1e8 };
  return promisify(execFile)('expo', words, options);
}
