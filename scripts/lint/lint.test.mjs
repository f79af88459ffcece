import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { suite, test } from 'node:test';
import { ENVIRONMENT, ROOT } from '../packages.mjs';
import { findHiddenTwins, findImportProblems, findNameTwins, importProblem } from './layers.mjs';

const RAW_TEXT = 'Use what app/kit has for it';
const UNTYPED_HOOK = 'Use useAppSelector';
const CONSOLE = "Don't use console.";
const PRIVATE_DATA = 'This may be a secret';
const MISSING_ON_PHONES = "The phones' engine has no";
const UNHEARD = 'Use HeardText';
const ABOVE_LOCK = 'This page would lie above';
const PERCENT = 'Phones count it from another box';
const PHONE_CLOCK = "The phones' engine has another clock";
const CIRCLE = 'This import is part of a cycle.';

/** @type {[file: string, code: string, complaint?: string][]} */
const CODE = [
  ['schedule/RawText.tsx', `import { Text } from 'react-native';`, RAW_TEXT],
  ['kit/text/RawText.tsx', `import { Text } from 'react-native';`],
  ['schedule/UntypedHook.tsx', `import { useSelector } from 'react-redux';`, UNTYPED_HOOK],
  ['schedule/console.ts', `console.log('here');`, CONSOLE],
  ['session/auth/pin.ts', `Log.info('PIN refused', { pin });`, PRIVATE_DATA],
  ['schedule/name.ts', 'Log.warn(user.firstName);', PRIVATE_DATA],
  ['schedule/body.ts', `Log.leaveBreadcrumb('Sent', { it: answer.body });`, PRIVATE_DATA],
  ['requests/sorted.ts', 'list.toSorted();', MISSING_ON_PHONES],
  ['schedule/Alert.tsx', `<DozaraText role="alert">{text}</DozaraText>;`, UNHEARD],
  ['schedule/OldAlert.tsx', `<View accessibilityRole="alert" />;`, UNHEARD],
  ['schedule/Live.tsx', `<DozaraText aria-live="polite">{text}</DozaraText>;`, UNHEARD],
  ['schedule/Heard.tsx', `<HeardText accessibilityRole="header">{text}</HeardText>;`],
  ['main/sheet.ts', `const it = { options: { presentation: 'formSheet' } };`, ABOVE_LOCK],
  ['main/card.ts', `const it = { options: { presentation: 'card' } };`],
  ['main/badge.ts', `const styles = { badge: { top: -2, left: '60%' } };`, PERCENT],
  ['main/half.ts', `const styles = { half: { width: '50%', left: 14, marginLeft: '5%' } };`],
  ['time/hour.ts', 'date.getHours();', PHONE_CLOCK],
  ['time/moved.ts', 'date.setHours(7, 0);', PHONE_CLOCK],
  ['time/seven.ts', 'new Date(2026, 2, 8, 7);', PHONE_CLOCK],
  ['time/month.ts', 'new Date(2026, 2);', PHONE_CLOCK],
  ['time/written.ts', `date.toLocaleTimeString('en-US');`, PHONE_CLOCK],
  ['time/formatted.ts', `new Intl.DateTimeFormat('en-US', { hour: 'numeric' });`, PHONE_CLOCK],
  ['time/anywhere.ts', 'new Intl.DateTimeFormat();', PHONE_CLOCK],
  ['time/utc.ts', 'new Date(Date.UTC(2026, 2, 8)).getUTCHours();'],
  ['time/there.ts', `new Intl.DateTimeFormat('en-US', { timeZone: zone });`],
  ['swaps/one.ts', `export * from './other';`, CIRCLE],
  ['swaps/other.ts', `export * from './one';`, CIRCLE],
  ['time/typed.ts', `export type { Other } from './typedToo';`, CIRCLE],
  ['time/typedToo.ts', `export type { Typed } from './typed';`, CIRCLE],
  ['schedule/counts.ts', `Log.info('PIN refused', { userKey, pinCount, hasPin });`],
];

suite('code', () => {
  const complaints = lint();
  for (const [file, code, complaint] of CODE) {
    test(`${file} is ${complaint ? 'refused' : 'allowed'}: ${code}`, () => {
      const own = complaints.filter(({ location }) => location.path === `app/${file}`);
      assert.equal(own.length, complaint ? 1 : 0);
      if (complaint) assert.ok(own[0]?.message.startsWith(complaint), own[0]?.message);
    });
  }
});

/**
 * Files of their own under the project's rules: one run of the linter looks at all of them.
 * @returns {{ severity: string, message: string, location: { path: string } }[]}
 */
function lint() {
  const folder = mkdtempSync(join(tmpdir(), 'dozara-lint-'));
  cpSync(join(ROOT, 'biome.json'), join(folder, 'biome.json'));
  cpSync(join(ROOT, 'scripts/lint'), join(folder, 'scripts/lint'), { recursive: true });
  for (const [file, code] of CODE) {
    mkdirSync(join(folder, 'app', dirname(file)), { recursive: true });
    writeFileSync(join(folder, 'app', file), code);
  }
  const { stdout } = spawnSync(
    'biome',
    ['lint', '--vcs-enabled=false', '--diagnostic-level=error', '--reporter=json', 'app'],
    { cwd: folder, env: ENVIRONMENT, encoding: 'utf8' },
  );
  rmSync(folder, { recursive: true });
  return JSON.parse(stdout).diagnostics;
}

/** @type {[what: string, file: string, source: string, isRefused: boolean][]} */
const IMPORTS = [
  ["another folder's front door", 'app/schedule/Page.tsx', 'app/session/auth', false],
  ["another folder's inner file", 'app/schedule/Page.tsx', 'app/session/auth/slice', true],
  ['the same by a way up', 'app/schedule/Page.tsx', '../session/auth/slice', true],
  ["a folder's own inner file", 'app/session/auth/slice.ts', 'app/session/auth/types', false],
  ['a file of the foundation', 'app/schedule/Page.tsx', 'app/foundation/dates', false],
  ['an inner file of the foundation', 'app/schedule/Page.tsx', 'app/foundation/dates/zones', true],
  ['screens in a navigator', 'app/main/navigators/home.ts', 'app/time/screens', false],
  ["screens in another feature's", 'app/requests/screens.ts', 'app/schedule/screens', true],
  ['a package', 'app/requests/Page.tsx', 'react-native', false],
  ['a feature in the kit', 'app/kit/text/Row.tsx', 'app/swaps/state', true],
  ['the kit in the foundation', 'app/foundation/log.ts', 'app/kit', true],
  ['a later feature', 'app/schedule/Page.tsx', 'app/swaps', true],
  ['an earlier feature', 'app/swaps/Page.tsx', 'app/schedule', false],
  ['a later folder of the session', 'app/session/auth/slice.ts', 'app/session/server', true],
  ['a new feature in the menu', 'app/main/navigators/home.ts', 'app/brandNew/screens', false],
  ['any feature in a new one', 'app/brandNew/Page.tsx', 'app/home', false],
  ['a new feature in an older one', 'app/home/Home.tsx', 'app/brandNew', true],
  ['a new feature in another', 'app/brandNew/Page.tsx', 'app/newToo', true],
  ['the start of the app', 'app/swaps/Page.tsx', 'app/root/store', true],
  ['the start of the app in a test', 'app/swaps/Page.test.tsx', 'app/root/store', false],
  ["a test's helper in what is shipped", 'app/swaps/Page.tsx', './testSwaps', true],
  ['a later folder of the service', 'service/hospital/staff.ts', '../swaps/swapBook.ts', true],
  ['an earlier one', 'service/swaps/swapBook.ts', '../hospital/staff.ts', false],
  ['a new one in its answers', 'service/features/index.ts', '../parking/places.ts', false],
  ['a new one in an older one', 'service/swaps/swapBook.ts', '../parking/places.ts', true],
  ['any folder in its start', 'service/server.ts', './hub/upgrade.ts', false],
];

const FORMS = [
  `import {\n  // The person's own.\n  swap,\n} from 'app/swaps';`,
  `import 'app/swaps';`,
  `import type { Swap } from 'app/swaps';`,
  `type Swap = import('app/swaps').Swap;`,
  `export * from '../swaps';`,
  `const load = () => import('app/swaps');`,
  'const load = () => import(`app/swaps`);',
  `const { swap } = require('app/swaps');`,
  `declare module 'app/swaps' {}`,
];

test('names that only capitals tell apart are refused', () => {
  const platforms = ['app/kit/Rows.tsx', 'app/kit/Rows.web.tsx', 'app/schedule/rows.ts'];
  assert.deepEqual(findNameTwins(platforms), []);
  assert.equal(findNameTwins([...platforms, 'app/kit/rows.ts']).length, 1);
});

test('a file for the browser that the bundler would pass by is refused', () => {
  const twins = [
    'app/kit/Rows.tsx',
    'app/kit/Rows.web.tsx',
    'app/kit/keys.ts',
    'app/kit/keys.web.ts',
  ];
  assert.deepEqual(findHiddenTwins(twins), []);
  assert.equal(findHiddenTwins([...twins, 'app/kit/Rows.ts']).length, 1);
});

suite('imports', () => {
  for (const [what, file, source, isRefused] of IMPORTS) {
    test(`${what} is ${isRefused ? 'refused' : 'allowed'}`, () => {
      assert.equal(importProblem(file, source) !== undefined, isRefused);
    });
  }
  for (const code of FORMS) {
    test(`a later feature is refused in any form: ${code}`, () => {
      assert.equal(findImportProblems('app/schedule/Page.web.tsx', code).length, 1);
    });
  }
});
