import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromiumStep } from './chromium.mjs';
import { BUNDLER_ENVIRONMENT, ENVIRONMENT, ensurePackages, ROOT } from './packages.mjs';
import { step, takeResults } from './steps.mjs';

const isQuick = process.argv.includes('--quick');
const JEST_RESULTS = join(ROOT, `artifacts/jest-${process.pid}.json`);
const QUICK_TESTS = '--onlyChanged --passWithNoTests --filter=./scripts/quickTests.js';
const JOURNEY_RESULTS = join(ROOT, `artifacts/journeys-${process.pid}.json`);

ensurePackages();
mkdirSync('artifacts', { recursive: true });

// The tests and the bundler each want all cores: side by side they would only run into time limits.
const checks = await Promise.all([
  step('format and lint', 'biome check --error-on-warnings --max-diagnostics=50 .'),
  step('layers', 'node scripts/lint/layers.mjs'),
  step('types for phones', 'tsc -p tsconfig.phone.json'),
  step('types for the browser', 'tsc -p tsconfig.json'),
  step('types of service, journeys and scripts', 'tsc -p tsconfig.node.json'),
  ...(isQuick
    ? [testApp('quick tests of what changed', QUICK_TESTS)]
    : [testApp('the app, its functions and screens'), testService(), ...chromiumStep()]),
]);
const results = isQuick ? checks : [...checks, ...(await bundleAndUseApp())];

for (const { name, output } of results.filter(({ failed }) => failed > 0)) {
  console.log(`\n──── ${name} ────\n${output.trim()}`);
}
const passed = results.reduce((sum, result) => sum + result.passed, 0);
const failed = results.reduce((sum, result) => sum + result.failed, 0);
console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed > 0 ? 1 : 0;

function testApp(/** @type {string} */ name, options = '') {
  return step(name, `jest --silent ${options} --json --outputFile=${JEST_RESULTS}`, {
    count() {
      const jest = takeResults(JEST_RESULTS);
      return {
        passed: jest.numPassedTests,
        failed: jest.numFailedTests + jest.numRuntimeErrorTestSuites,
      };
    },
  });
}

function testService() {
  return step(
    'the stand-in service and the lint rules',
    'node --test "service/**/*.test.ts" "scripts/**/*.test.mjs"',
    { count: countNodeTests },
  );
}

function countNodeTests(/** @type {string} */ output) {
  const number = (/** @type {string} */ kind) =>
    Number(output.match(new RegExp(`^ℹ ${kind} (\\d+)$`, 'm'))?.[1]);
  return { passed: number('pass'), failed: number('fail') };
}

async function bundleAndUseApp() {
  const bundles = await step(
    'bundles for Android, iOS and the browser',
    // As JavaScript, not in the form for phones: the next step runs it, and compiles it itself.
    'expo export --platform all --no-bytecode',
    { env: BUNDLER_ENVIRONMENT },
  );
  if (bundles.failed > 0) return [bundles];

  const phones = await step(
    'the first day on stand-ins for phones',
    'node --test --test-force-exit "phones/**/*.test.ts"',
    { env: { ...ENVIRONMENT, PHONE_APP: 'dist' }, count: countNodeTests },
  );
  // A machine that is busy for a moment fails one of three hundred: that one has a second try, and is named.
  const journeys = await step(
    'journeys in the browser',
    'playwright test -c journeys --retries=1',
    {
      env: { ...ENVIRONMENT, WEB_APP: 'dist', PLAYWRIGHT_JSON_OUTPUT_NAME: JOURNEY_RESULTS },
      count(output) {
        const { stats, errors } = takeResults(JOURNEY_RESULTS);
        const [named] = output.match(/^ +\d+ flaky\n(?: {4}\[.+\n)+/m) ?? [];
        if (named) console.log(`Only passed at their second try:\n${named.trimEnd()}`);
        return { passed: stats.expected + stats.flaky, failed: stats.unexpected + errors.length };
      },
    },
  );
  return [bundles, phones, journeys];
}
