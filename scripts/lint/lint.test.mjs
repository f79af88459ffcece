import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { test } from 'node:test';
import { ROOT } from '../packages.mjs';
import { importProblem } from './frontDoors.mjs';

/** @type {[what: string, file: string, code: string, isRefused: boolean][]} */
const CODE = [
  [
    "the platform's own text",
    'schedule/Row.tsx',
    `import { Text } from 'react-native'; Text;`,
    true,
  ],
  [
    'the same inside the kit',
    'kit/text/DozaraText.tsx',
    `import { Text } from 'react-native'; Text;`,
    false,
  ],
  [
    'an untyped store hook',
    'schedule/Row.tsx',
    `import { useSelector } from 'react-redux'; useSelector;`,
    true,
  ],
  ['the console', 'schedule/api.ts', `console.log('here');`, true],
  ['a secret in a log', 'session/auth/pin.ts', `Log.info('PIN refused', { pin });`, true],
  ['a member with a name', 'schedule/api.ts', `Log.warn('Hello ' + user.firstName);`, true],
  [
    'a body in a breadcrumb',
    'schedule/api.ts',
    `Log.leaveBreadcrumb('Sent', { it: answer.body });`,
    true,
  ],
  [
    'words, keys, counts and flags',
    'session/auth/pin.ts',
    `Log.info('PIN and token refused', { userKey, patientCount, hasPin });`,
    false,
  ],
];

for (const [what, file, code, isRefused] of CODE) {
  test(`${what} is ${isRefused ? 'refused' : 'allowed'}`, () => {
    const { status, stderr } = spawnSync('biome', ['lint', `--stdin-file-path=app/${file}`], {
      cwd: ROOT,
      input: code,
      encoding: 'utf8',
    });
    assert.equal(status !== 0, isRefused, stderr);
  });
}

/** @type {[what: string, file: string, source: string, isRefused: boolean][]} */
const IMPORTS = [
  ["another feature's front door", 'app/schedule/Page.tsx', 'app/session/auth', false],
  ["another feature's inner file", 'app/schedule/Page.tsx', 'app/session/auth/slice', true],
  ['the same by a way up', 'app/schedule/Page.tsx', '../session/auth/slice', true],
  ["a feature's own inner file", 'app/session/auth/slice.ts', 'app/session/auth/types', false],
  ['a file of the foundation', 'app/schedule/Page.tsx', 'app/foundation/dates', false],
  ['an inner file of the foundation', 'app/schedule/Page.tsx', 'app/foundation/dates/zones', true],
  ['screens in a navigator', 'app/session/RootNavigator.tsx', 'app/schedule/screens', false],
  ['screens in another screen', 'app/requests/Page.tsx', 'app/schedule/screens', true],
  ['a package', 'app/requests/Page.tsx', 'react-native', false],
];

for (const [what, file, source, isRefused] of IMPORTS) {
  test(`importing ${what} is ${isRefused ? 'refused' : 'allowed'}`, () => {
    assert.equal(importProblem(file, source) !== undefined, isRefused);
  });
}
