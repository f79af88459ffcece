import assert from 'node:assert/strict';
import { existsSync, globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { suite, test } from 'node:test';
import { ROOT } from './packages.mjs';

const MODULES = join(ROOT, 'node_modules');

/** What Expo doesn't build itself, and with which React Native somebody has compiled it. */
const COMPILED = {
  '@bugsnag/react-native': '8.10.0 with React Native 0.88.2',
};

/** `scripts/withMissingShrinkerRules.ts` gets along without them, and may go once they are there. */
const MISSING = ['@bugsnag/react-native/android/proguard-rules.pro'];

const readJson = (/** @type {string} */ path) => JSON.parse(readFileSync(path, 'utf8'));
const versionOf = (/** @type {string} */ name) =>
  readJson(join(MODULES, name, 'package.json')).version;
const withoutPatch = (/** @type {string} */ version) => version.match(/\d+\.\d+/)?.[0];

const builtByExpo = readJson(join(MODULES, 'expo/bundledNativeModules.json'));
const { dependencies } = readJson(join(ROOT, 'package.json'));
const linked = Object.keys(dependencies).filter(
  (name) =>
    name !== 'react-native' &&
    name !== 'expo' &&
    globSync(`${name}/{android/build.gradle*,*.podspec,ios/*.podspec}`, { cwd: MODULES }).length >
      0,
);

suite('somebody has compiled it with this React Native:', () => {
  for (const name of linked) {
    test(name, () => {
      const version = versionOf(name);
      if (withoutPatch(builtByExpo[name] ?? '') === withoutPatch(version)) return;
      assert.equal(
        `${version} with React Native ${versionOf('react-native')}`,
        /** @type {Record<string, string>} */ (COMPILED)[name],
        'Take the version that Expo names, or compile it and say so here.',
      );
    });
  }
});

test('a release build finds the rules for shrinking that packages name', () => {
  const scripts = globSync('{*,@*/*}/android/build.gradle{,.kts}', { cwd: MODULES });
  const named = scripts.flatMap((script) =>
    [...readFileSync(join(MODULES, script), 'utf8').matchAll(/ProguardFiles.*?["'](.+?)["']/g)].map(
      ([, rules = '']) => join(script, '..', rules),
    ),
  );
  assert.notEqual(named.length, 0);
  assert.deepEqual(
    named.filter((rules) => !existsSync(join(MODULES, rules))),
    MISSING,
  );
});
