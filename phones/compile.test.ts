import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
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
    // Not to the null device: the compiler puts a file of its own in its place, where it may.
    const folder = mkdtempSync(join(tmpdir(), 'dozara-bytecode-'));
    const options = ['-w', '-O0', '-emit-binary', '-out', join(folder, 'app.hbc')];
    execFileSync(COMPILER, [...options, findBundle(platform)]);
    rmSync(folder, { recursive: true });
  });
}
