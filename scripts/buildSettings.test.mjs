import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { test } from 'node:test';
import { BUNDLER_ENVIRONMENT, ROOT } from './packages.mjs';

const SETTINGS = {
  API_CORE_URL: 'https://service.test/api/',
  SITE_URL: 'https://service.test/',
  IDENTITY_URL: 'https://identity.test',
  CUSTOMER_PORTAL_URL: 'https://support.test',
  SUPPORT_PHONE_NUMBER: '+1 555 0100',
  APP_STORE_ID: '1234567890',
  MDM_KEY: 'the-key',
};

function configure(/** @type {Record<string, string>} */ settings) {
  return spawnSync('expo', ['config', '--json', '--type', 'public'], {
    cwd: ROOT,
    env: { ...BUNDLER_ENVIRONMENT, ...SETTINGS, ...settings },
    encoding: 'utf8',
  });
}

for (const [ENVIRONMENT, key] of /** @type {const} */ ([
  ['dev', 'the-key'],
  ['prod', undefined],
])) {
  test(`a "${ENVIRONMENT}" build ${key ? 'carries' : 'goes out without'} the key of managed devices`, () => {
    const { extra } = JSON.parse(configure({ ENVIRONMENT }).stdout);
    assert.equal(extra.API_CORE_URL, SETTINGS.API_CORE_URL);
    assert.equal(extra.MDM_KEY, key);
  });
}

for (const [name, setting, words] of /** @type {const} */ ([
  ['without the page that "Update" opens', { APP_STORE_ID: '' }, /needs APP_STORE_ID/],
  [
    'that everybody on the way could read along with',
    { IDENTITY_URL: 'http://identity.test' },
    /needs "https:" in IDENTITY_URL/,
  ],
])) {
  test(`no build for users goes out ${name}`, () => {
    const { status, stderr } = configure({ ENVIRONMENT: 'prod', ...setting });
    assert.notEqual(status, 0);
    assert.match(stderr, words);
  });
}
