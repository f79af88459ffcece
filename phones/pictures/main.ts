import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { exportBundles } from '../bundle.ts';
import { WALKS } from './walks/index.ts';

/** Pictures of the app as phones lay it out, and what a screen reader says there: of the walks that are named, or of all. */
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    on: { type: 'string', multiple: true, default: ['android', 'ios'] },
    size: { type: 'string', default: '390x844' },
    out: { type: 'string', default: 'artifacts/pictures' },
  },
});

const unknown = positionals.filter((name) => !(name in WALKS));
if (unknown.length) {
  console.error(
    `No walk is called ${unknown.join(' or ')}. There are ${Object.keys(WALKS).join(', ')}.`,
  );
  process.exit(1);
}

exportBundles();
mkdirSync(values.out, { recursive: true });
const walks = (positionals.length ? positionals : Object.keys(WALKS)).flatMap((walk) =>
  values.on.map((platform) => [walk, platform, values.size, values.out]),
);
const pictures: string[] = [];
await Promise.all(Array.from({ length: availableParallelism() / 2 }, takeNext));
const page = ['<!doctype html><meta charset="utf-8">', ...pictures.sort().map(show)];
writeFileSync(join(values.out, 'index.html'), page.join('\n'));
console.log(`\nAll side by side: ${join(values.out, 'index.html')}`);

async function takeNext(): Promise<void> {
  const next = walks.shift();
  if (!next) return;
  // Each needs a process of its own, as phones do.
  const walk = spawn(process.execPath, [join(import.meta.dirname, 'walk.ts'), ...next]);
  let told = '';
  for (const stream of [walk.stdout, walk.stderr]) stream.on('data', (text) => (told += text));
  await new Promise((end) => walk.on('close', end));
  process.stdout.write(told);
  pictures.push(...Array.from(told.matchAll(/^\S.*\.png$/gm), ([name]) => name));
  await takeNext();
}

/** What a screen reader says there stands below each picture. */
function show(name: string) {
  const spoken = readFileSync(join(values.out, `${name}.txt`), 'utf8').replaceAll('<', '&lt;');
  const image = `<img src="${encodeURIComponent(name)}" width="260">`;
  return `<figure style="display: inline-block; width: 260px; margin: 8px; vertical-align: top">
    ${image}<figcaption>${name}<pre style="white-space: pre-wrap">${spoken}</pre></figcaption>
  </figure>`;
}
