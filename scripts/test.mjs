import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ensurePackages, ROOT } from './packages.mjs';
import { step } from './steps.mjs';

const isQuick = process.argv.includes('--quick');
const RESULTS = join(ROOT, 'artifacts');
const JEST_RESULTS = join(RESULTS, 'jest.json');

ensurePackages();
mkdirSync(RESULTS, { recursive: true });
rmSync(JEST_RESULTS, { force: true });

const results = await Promise.all([
  step('format and lint', 'biome check --error-on-warnings .'),
  step('types for phones', 'tsc --noEmit -p tsconfig.phone.json'),
  step('types for the browser', 'tsc --noEmit'),
  step('types of the service, the journeys and the scripts', 'tsc --noEmit -p tsconfig.node.json'),
  step(
    isQuick ? 'tests of what changed' : 'unit and screen tests',
    `jest ${isQuick ? '--onlyChanged --passWithNoTests' : ''} --json --outputFile=${JEST_RESULTS}`,
  ),
]);

for (const { name, output } of results.filter(({ ok }) => !ok)) {
  console.log(`\n──── ${name} ────\n${output.trim()}`);
}

const jest = JSON.parse(readFileSync(JEST_RESULTS, 'utf8'));
const failedChecks = results.filter(({ ok, name }) => !ok && !name.includes('tests')).length;
const failed = jest.numFailedTests + jest.numRuntimeErrorTestSuites + failedChecks;
console.log(`\n${jest.numPassedTests} passed, ${failed} failed`);
process.exitCode = failed > 0 ? 1 : 0;
