import { spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { ENVIRONMENT, ROOT } from './packages.mjs';

/**
 * What a step found: tests that passed and failed. One without tests counts only if it fails, as one.
 * @typedef {{ passed: number, failed: number }} Counts
 * @typedef {Counts & { name: string, output: string }} Result
 */

/**
 * Runs a program, keeps what it prints, and says in one line how it went.
 * @param {string} name what the step checks, in a reader's words
 * @param {string} command
 * @param {{ env?: NodeJS.ProcessEnv, count?: (output: string) => Counts }} [options]
 * @returns {Promise<Result>}
 */
export function step(name, command, { env = ENVIRONMENT, count } = {}) {
  const start = performance.now();
  return new Promise((resolve) => {
    const child = spawn(command, {
      cwd: ROOT,
      env,
      shell: true,
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('close', (code) => {
      const { passed, failed } = countTests(count, output);
      const isFine = code === 0 && failed === 0;
      const tests = passed + failed > 0 ? `${passed} of ${passed + failed} tests, ` : '';
      const seconds = ((performance.now() - start) / 1000).toFixed(1);
      console.log(`${isFine ? '✓' : '✗'} ${name} (${tests}${seconds} s)`);
      resolve({ name, output, passed, failed: isFine ? 0 : Math.max(failed, 1) });
    });
  });
}

/**
 * @param {((output: string) => Counts) | undefined} count
 * @param {string} output
 */
function countTests(count, output) {
  if (!count) return { passed: 0, failed: 0 };
  try {
    return count(output);
  } catch {
    // The runner broke down before it could write its results.
    return { passed: 0, failed: 1 };
  }
}

/** @param {string} file */
export function takeResults(file) {
  const results = JSON.parse(readFileSync(file, 'utf8'));
  rmSync(file);
  return results;
}
