import { type ChildProcess, spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { createInterface } from 'node:readline';
import { accounts, PASSWORD } from '../service/accounts.ts';
import { BUNDLER_ENVIRONMENT, stop } from './packages.mjs';
import { settingsForStandIn } from './standIn.mjs';

const { SERVICE_PORT = '4100', APP_PORT = '8081' } = process.env;
const SERVICE_URL = `http://localhost:${SERVICE_PORT}`;
const APP_URL = `http://localhost:${APP_PORT}`;

const running = new Set<ChildProcess>();
let isEnding = false;
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, endAll);

await refuseTakenPort('SERVICE_PORT', SERVICE_PORT);
await refuseTakenPort('APP_PORT', APP_PORT);

console.log('Starting the stand-in service and the app …');
await run('service', ['service/main.ts'], { ...process.env, SERVICE_PORT }, 'ready on');

// Without CI the bundler watches the files: what a developer changes shows at once.
const { CI, ...environment } = BUNDLER_ENVIRONMENT;
const openBrowser = process.stdout.isTTY && !process.env.CI ? ['--web'] : [];
await run(
  'app',
  ['node_modules/.bin/expo', 'start', '--localhost', '--port', APP_PORT, ...openBrowser],
  { ...environment, ...settingsForStandIn(SERVICE_URL) },
  APP_URL,
);

console.log(`
The app       ${APP_URL}
The service   ${SERVICE_URL}

Sign in with the password "${PASSWORD}" as
${accounts.map(({ email, use }) => `  ${email.padEnd(28)} ${use}`).join('\n')}

Ctrl-C ends both.
`);

/** Ready when it prints a line with this text; what it prints after that is shown. */
function run(name: string, command: string[], env: NodeJS.ProcessEnv, readyText: string) {
  return new Promise<void>((ready) => {
    const child = spawn('node', command, { env, stdio: ['ignore', 'pipe', 'inherit'] });
    running.add(child);
    let isReady = false;
    createInterface({ input: child.stdout }).on('line', (line) => {
      if (isReady) console.log(line);
      else if (line.includes(readyText)) {
        isReady = true;
        ready();
      }
    });
    child.on('exit', () => {
      running.delete(child);
      if (!isEnding) {
        console.error(`\nThe ${name} has ended by itself: see above.`);
        process.exitCode = 1;
        endAll();
      }
    });
  });
}

function endAll() {
  isEnding = true;
  for (const child of running) child.kill('SIGTERM');
}

async function refuseTakenPort(setting: string, port: string) {
  const server = createServer();
  const isFree = await new Promise<boolean>((resolve) => {
    server.once('error', () => resolve(false));
    server.listen(Number(port), () => server.close(() => resolve(true)));
  });
  if (isFree) return;
  stop(
    `Port ${port} is taken by another program. End it, or choose another port: ${setting}=${Number(port) + 1} npm start`,
  );
}
