import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { test } from 'node:test';
import { BUNDLER_ENVIRONMENT, ROOT } from './packages.mjs';

for (const [ENVIRONMENT, key] of [
  ['dev', 'the-key'],
  ['prod', undefined],
]) {
  test(`a "${ENVIRONMENT}" build ${key ? 'carries' : 'goes out without'} the key of managed devices`, () => {
    const settings = { ENVIRONMENT, API_CORE_URL: 'https://service.test/', MDM_KEY: 'the-key' };
    const output = execFileSync('expo', ['config', '--json', '--type', 'public'], {
      cwd: ROOT,
      env: { ...BUNDLER_ENVIRONMENT, ...settings },
      encoding: 'utf8',
    });
    const { extra } = JSON.parse(output);
    assert.equal(extra.API_CORE_URL, settings.API_CORE_URL);
    assert.equal(extra.MDM_KEY, key);
  });
}
