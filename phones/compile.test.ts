import { execFileSync } from 'node:child_process';
import { devNull } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { ROOT } from '../scripts/packages.mjs';
import { findBundle } from './bundle.ts';

const FOLDERS: Record<string, string> = {
  darwin: 'osx-bin',
  linux: 'linux64-bin',
  win32: 'win64-bin',
};
const COMPILER = join(
  ROOT,
  'node_modules/hermes-compiler/hermesc',
  FOLDERS[process.platform] ?? '',
  'hermesc',
);

for (const platform of ['android', 'ios'] as const) {
  test(`the engine of phones understands the code for ${platform}`, () => {
    execFileSync(COMPILER, ['-w', '-O0', '-emit-binary', '-out', devNull, findBundle(platform)]);
  });
}
