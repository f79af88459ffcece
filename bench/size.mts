import { readFile, writeFile } from 'node:fs/promises';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import { ROOT } from '../scripts/packages.mjs';

const KEPT = join(ROOT, 'bench/sizes.json');
const MOST_NAMED = 6;
/** Every so many characters the map is asked where they come from. */
const SAMPLE = 16;

/** In thousands of bytes; `start` is what the browser loads first, by package or folder of the app. */
interface Sizes {
  bundles: Record<string, number>;
  start: Record<string, number>;
}

/** How large the three bundles are, and what grew since sizes were kept last. */
export async function printSizes(app: string, areKept: boolean) {
  const sizes = await readSizes(app);
  const before: Sizes = JSON.parse(await readFile(KEPT, 'utf8'));

  console.log('\nSize in kB, and what has changed since it was noted');
  for (const [platform, size] of Object.entries(sizes.bundles)) {
    console.log(`  ${size} ${platform} (${withSign(size - (before.bundles[platform] ?? 0))})`);
  }
  const changes = Object.entries(sizes.start)
    .map(([part, size]) => ({ part, growth: size - (before.start[part] ?? 0) }))
    .filter(({ growth }) => growth > 0)
    .sort((one, other) => other.growth - one.growth);
  const named = changes.slice(0, MOST_NAMED);
  console.log(
    `  Grown: ${named.map(({ part, growth }) => `${part} +${growth}`).join(', ') || 'nothing'}`,
  );

  if (areKept) await writeFile(KEPT, `${JSON.stringify(sizes, undefined, 2)}\n`);
}

const withSign = (change: number) => (change < 0 ? `${change}` : `+${change}`);

async function readSizes(app: string): Promise<Sizes> {
  const { fileMetadata } = JSON.parse(await readFile(join(app, 'metadata.json'), 'utf8'));
  const page = await readFile(join(app, 'index.html'), 'utf8');
  const web = /src="\/([^"]+\/index-[^"]+)"/.exec(page)?.[1] ?? '';
  const paths = { android: fileMetadata.android.bundle, ios: fileMetadata.ios.bundle, web };

  const bundles: Sizes['bundles'] = {};
  for (const [platform, path] of Object.entries(paths)) {
    bundles[platform] = Math.round((await readFile(join(app, path))).length / 1000);
  }
  return { bundles, start: await readParts(join(app, web)) };
}

async function readParts(bundle: string): Promise<Sizes['start']> {
  const map = new SourceMap(JSON.parse(await readFile(`${bundle}.map`, 'utf8')));
  const text = await readFile(bundle, 'utf8');
  const bytes: Record<string, number> = {};
  for (const [row, line] of text.split('\n').entries()) {
    for (let column = 0; column < line.length; column += SAMPLE) {
      const entry = map.findEntry(row, column);
      const part = partOf('originalSource' in entry ? entry.originalSource : '');
      bytes[part] = (bytes[part] ?? 0) + Math.min(SAMPLE, line.length - column);
    }
  }
  const rounded = Object.entries(bytes).map(([part, size]) => [part, Math.round(size / 1000)]);
  return Object.fromEntries(rounded.filter(([, size]) => Number(size) > 0).sort());
}

/** "react-dom" or "app/schedule/list". */
function partOf(source: string): string {
  const [, packageName] = /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(source) ?? [];
  return packageName ?? /app\/[^/]+(\/[^/.]+(?=\/))?/.exec(source)?.[0] ?? 'bundler';
}
