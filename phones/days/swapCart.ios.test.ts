import assert from 'node:assert/strict';
import { test } from 'node:test';
import { OWEN } from '../../journeys/support/names.ts';
import { startService } from '../../service/server.ts';
import { createPerson } from '../people/person.ts';
import { NOW, startPhone } from '../phone.ts';
import { giveNight, OWN_SHIFT } from '../pictures/walks/support.ts';
import { findSwipes } from '../screen/swipes.ts';

test('no swipe leaves a swapping cart on an iPhone, as if its swaps were sent', async () => {
  const service = await startService({ clock: new Date(NOW).toISOString() });
  const phone = startPhone('ios', service.url);
  const owen = createPerson(phone, service.url);
  const swipes = () => findSwipes(phone.screen.views());

  giveNight(service.steer);
  await owen.signsIn(OWEN);
  await owen.taps(OWN_SHIFT);
  await owen.taps('ScheduleEntryDetails:SwapButton');
  await owen.taps(/^Swap 1-Way/);
  await owen.sees('Swaps:SelectStaff:MBRO');
  assert.equal(swipes().length, 1);
  await owen.taps('Swaps:SelectStaff:MBRO');
  await owen.sees('Header:Swapping Cart');
  assert.equal(swipes().length, 0);
});
