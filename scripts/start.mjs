import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { ENVIRONMENT, ensurePackages, ROOT } from './packages.mjs';

ensurePackages();

const app = spawn('node', [join(ROOT, 'scripts/develop.mts')], {
  cwd: ROOT,
  env: ENVIRONMENT,
  stdio: 'inherit',
});
// A terminal tells both of a Ctrl-C; whoever ends only this process means both.
for (const signal of /** @type {const} */ (['SIGINT', 'SIGTERM', 'SIGHUP'])) {
  process.on(signal, () => app.kill(signal));
}
app.on('exit', (code) => process.exit(code ?? 0));
