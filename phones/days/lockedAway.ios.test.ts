import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GRACE, NORTHFIELD } from '../../journeys/support/names.ts';
import { startService } from '../../service/server.ts';
import { createPerson } from '../people/person.ts';
import { NOW, startPhone } from '../phone.ts';
import { findSwipes } from '../screen/swipes.ts';

test('a message begun on an iPhone stays behind the PIN, and no swipe throws it away', async () => {
  const service = await startService({ clock: new Date(NOW).toISOString() });
  const phone = startPhone('ios', service.url);
  const grace = createPerson(phone, service.url);

  const swipes = () => findSwipes(phone.screen.views());

  await grace.signsIn(GRACE);
  await grace.taps(NORTHFIELD);
  await grace.taps('Tab:Messages');
  await grace.taps('Compose Message');
  await grace.sees('CONTACTS');
  assert.equal(swipes().length, 1);
  for (const name of ['Ada Abbott', 'Maya Brooks']) await grace.taps(name);
  await grace.sees('Next');
  assert.equal(swipes().length, 0);

  await grace.leavesAndReturns();
  // Only what lies above all else can be seen.
  await grace.sees('Enter PIN');
});
