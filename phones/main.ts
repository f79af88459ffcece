import { spawnSync } from 'node:child_process';
import { BUNDLER_ENVIRONMENT, ROOT } from '../scripts/packages.mjs';

run('expo export --platform android --platform ios --no-bytecode');
run('node --test --test-force-exit "phones/*.test.ts"');

function run(command: string) {
  const options = { cwd: ROOT, env: BUNDLER_ENVIRONMENT, stdio: 'inherit', shell: true } as const;
  const { status } = spawnSync(command, options);
  if (status !== 0) process.exit(1);
}
