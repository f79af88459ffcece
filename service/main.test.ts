import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { test } from 'node:test';
import { fileURLToPath } from 'node:url';

function start(port: number) {
  return spawn(process.execPath, [fileURLToPath(new URL('main.ts', import.meta.url))], {
    env: { ...process.env, SERVICE_PORT: String(port) },
  });
}

test('says when it is ready, ends when told to, and names a port that is taken', async () => {
  const other = createServer().listen(0, '127.0.0.1');
  await once(other, 'listening');
  const { port } = other.address() as AddressInfo;

  const refused = start(port);
  const [[message], [code]] = await Promise.all([
    once(refused.stderr, 'data'),
    once(refused, 'exit'),
  ]);
  assert.match(String(message), new RegExp(`^Port ${port} is taken`));
  assert.equal(code, 1);

  other.close();
  const running = start(port);
  const [line] = await once(running.stdout, 'data');
  assert.equal(String(line), `ready on http://localhost:${port}\n`);
  running.kill('SIGTERM');
  assert.deepEqual(await once(running, 'exit'), [0, null]);
});
