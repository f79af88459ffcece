import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, suite, test } from 'node:test';
import { BUNDLER_ENVIRONMENT, ROOT } from './packages.mjs';

const SETTINGS = {
  API_CORE_URL: 'https://api.example.org/api/',
  IDENTITY_URL: 'https://identity.example.org',
  SITE_URL: 'https://api.example.org/',
  BUGSNAG_API_KEY: 'reports',
  GOOGLE_SERVICE_INFO_FILE: './firebase.plist',
};
const PINNED_KEYS = 'api.example.org:one+/=,two= identity.example.org:three=,four=';

const folder = mkdtempSync(join(tmpdir(), 'dozara-native-'));
after(() => rmSync(folder, { recursive: true }));
for (const name of ['app', 'app.config.ts', 'package.json', 'scripts']) {
  cpSync(join(ROOT, name), join(folder, name), { recursive: true });
}
symlinkSync(join(ROOT, 'node_modules'), join(folder, 'node_modules'));
writeFileSync(join(folder, 'firebase.plist'), '<plist><dict/></plist>');

/** Writes the projects that the phones' own tools build the app from. */
function generate(/** @type {string} */ pinnedKeys) {
  return spawnSync('expo', ['prebuild', '--no-install'], {
    cwd: folder,
    env: { ...BUNDLER_ENVIRONMENT, ...SETTINGS, PINNED_KEYS: pinnedKeys },
    encoding: 'utf8',
  });
}
const read = (/** @type {string} */ path) => readFileSync(join(folder, path), 'utf8');

test('a host that tokens go to needs keys of its own, and a second one', () => {
  for (const keys of ['api.example.org:one,two', PINNED_KEYS.replace(',four=', '')]) {
    const { status, stderr } = generate(keys);
    assert.notEqual(status, 0);
    assert.match(stderr, /two keys for "identity\.example\.org"/);
  }
});

suite('the native projects', () => {
  const { status, stderr } = generate(PINNED_KEYS);
  assert.equal(status, 0, stderr);

  test('trust each host by its own keys', () => {
    const rules = read('android/app/src/main/res/xml/network_security_config.xml');
    const pins = rules.split('</domain-config>').map((rule) => rule.match(/[^>]+(?=<\/)/g));
    assert.deepEqual(pins.slice(0, 2), [
      ['api.example.org', 'one+/=', 'two=', '\n    '],
      ['identity.example.org', 'three=', 'four=', '\n    '],
    ]);
    const manifest = read('android/app/src/main/AndroidManifest.xml');
    assert.doesNotMatch(manifest, /usesCleartextTraffic/);
  });

  test('keep no answers of the service on the disk', () => {
    const android = read('android/app/src/main/java/com/dozara/app/MainApplication.kt');
    const ios = read('ios/Dozara/AppDelegate.swift');
    // Whoever calls before that gets a client with a cache.
    assert.match(android, /super\.onCreate\(\).*CarefulNetwork\.begin.*loadReactNative/s);
    assert.match(ios, /Bool \{.*URLCache\.shared = URLCache\(.*Bugsnag\.start/s);
  });

  test('send nothing twice on Android, and leave a dead connection', () => {
    const android = read('android/app/src/main/java/com/dozara/app/MainApplication.kt');
    const [, name = ''] = android.match(/com\.dozara\.(abilities\.\w+)\.begin\(this\)/) ?? [];
    const folder = join(ROOT, 'modules/abilities/android/src/main/java/com/dozara');
    const client = readFileSync(join(folder, `${name.replace('.', '/')}.kt`), 'utf8');
    assert.match(client, /setOkHttpClientFactory.*\.sendOnce\(\).*pingInterval/s);
  });

  test('leave nothing for backups, nor for the next phone', () => {
    const manifest = read('android/app/src/main/AndroidManifest.xml');
    assert.match(
      manifest,
      /allowBackup="false".*dataExtractionRules="@xml\/data_extraction_rules"/,
    );
    const rules = read('android/app/src/main/res/xml/data_extraction_rules.xml');
    assert.match(rules, /<device-transfer>.*exclude domain="database" path="\."/s);
  });

  test('let no other app put a page into their tasks', () => {
    const manifest = read('android/app/src/main/AndroidManifest.xml');
    assert.match(manifest, /<application [^>]*taskAffinity=""/);
    assert.match(manifest, /BrowserProxyActivity" android:taskAffinity="" tools:replace/);
  });

  test('look the same on phones that are set to a dark look', () => {
    const android = read('android/app/src/main/java/com/dozara/app/MainApplication.kt');
    assert.match(android, /setDefaultNightMode\([^)]*MODE_NIGHT_NO.*loadReactNative/s);
    assert.match(read('ios/Dozara/Info.plist'), /UIUserInterfaceStyle<\/key>\s*<string>Light/);
  });

  test('open the app for every kind of notification', () => {
    const manifest = read('android/app/src/main/AndroidManifest.xml');
    const [activity = ''] = manifest.match(/<activity [^>]*MainActivity.*?<\/activity>/s) ?? [];
    assert.match(activity, /"com\.dozara\.app\.NEW_MESSAGE"\/>.*?category\.DEFAULT/s);
  });

  test('open a link when it is pressed, and not again with each new window', () => {
    const activity = read('android/app/src/main/java/com/dozara/app/MainActivity.kt');
    assert.match(
      activity,
      /onCreate\(saved.*savedInstanceState != null.*intent\.data = null.*super\.onC/s,
    );
    assert.match(
      activity,
      /fun onNewIntent\(.*?setIntent\(intent\).*?super\.onNewIntent\(intent\)/s,
    );
  });

  test('ask for no more than the app uses', () => {
    const manifest = read('android/app/src/main/AndroidManifest.xml');
    const permissions = [...manifest.matchAll(/permission\.(\w+)"(?![^>]*"remove")/g)];
    assert.deepEqual(permissions.map(([, name]) => name).sort(), [
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'INTERNET',
      'READ_CALENDAR',
      'USE_BIOMETRIC',
      'USE_FINGERPRINT',
      'VIBRATE',
      'WRITE_EXTERNAL_STORAGE',
    ]);
    assert.match(manifest, /WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="28"/);
    assert.doesNotMatch(read('ios/Dozara/Info.plist'), /NSMicrophone|NSMotion|NSLocationAlways/);
  });

  test('give Apple a reason for all that packages could ask for', () => {
    const reasons = [...read('ios/Dozara/Info.plist').matchAll(/<key>NS(\w+)UsageDescription</g)];
    assert.deepEqual(reasons.map(([, name]) => name).sort(), [
      'Calendars',
      'CalendarsFullAccess',
      'Camera',
      'FaceID',
      'LocationWhenInUse',
      'PhotoLibrary',
      'Reminders',
      'RemindersFullAccess',
    ]);
  });

  test('are built for Android although a package lacks its rules for shrinking', () => {
    assert.match(read('android/gradle.properties'), /^android.proguard.failOnMissingFiles=false$/m);
  });

  test('let Firebase give iPhones a token, and nothing else', () => {
    assert.match(read('ios/Dozara.xcodeproj/project.pbxproj'), /GoogleService-Info\.plist in Res/);
    assert.match(read('ios/Dozara/GoogleService-Info.plist'), /<plist>/);
    const settings = read('ios/Dozara/Info.plist');
    for (const name of ['FirebaseAppDelegateProxyEnabled', 'FirebaseMessagingAutoInitEnabled']) {
      assert.match(settings, new RegExp(`${name}</key>\\s*<false/>`));
    }
  });
});
