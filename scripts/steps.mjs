import { spawn } from 'node:child_process';
import { ENVIRONMENT, ROOT } from './packages.mjs';

/**
 * Runs a program, keeps what it prints, and says in one line how it went.
 * @param {string} name what the step does, in a reader's words
 * @param {string} command
 * @param {{ env?: Record<string, string | undefined> }} [options]
 * @returns {Promise<{ name: string, ok: boolean, output: string }>}
 */
export function step(name, command, { env } = {}) {
  const start = performance.now();
  return new Promise((resolve) => {
    const child = spawn(command, {
      cwd: ROOT,
      env: { ...ENVIRONMENT, ...env },
      shell: true,
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('close', (code) => {
      const seconds = ((performance.now() - start) / 1000).toFixed(1);
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
      resolve({ name, ok: code === 0, output });
    });
  });
}
