import assert from 'node:assert/strict';
import { join } from 'node:path';
import { test } from 'node:test';
import { ROOT } from './packages.mjs';
import keepQuick from './quickTests.js';

test('what draws the whole app is left to `npm test`, unless it was changed itself', async () => {
  const rule = join(ROOT, 'app/time/clock/runClock.test.ts');
  const page = join(ROOT, 'app/requests/details/RequestDetails.test.tsx');
  assert.deepEqual(await keepQuick([rule, page], ' M app/requests/details/useRequest.ts'), {
    filtered: [rule],
  });
  assert.deepEqual(
    await keepQuick([rule, page], '?? app/requests/details/RequestDetails.test.tsx'),
    {
      filtered: [rule, page],
    },
  );
});
