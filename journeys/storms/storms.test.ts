import { test } from '../support/journey.ts';
import { describe, forecast } from './forecast.ts';
import { blow } from './storm.ts';

/** `STORMS=500` blows so many, `STORM=17` one of them again. */
const { STORMS = '6', STORM } = process.env;
const seeds = STORM ? [Number(STORM)] : Array.from({ length: Number(STORMS) }, (_, i) => i + 1);

test.use({ trace: STORM ? 'on' : 'off', screenshot: 'off' });

for (const seed of seeds) {
  const gusts = forecast(seed);
  test(`storm ${seed}: ${describe(gusts)}`, async ({ app, service }) => {
    const faults = await blow(app, service, gusts);
    if (faults.length) throw new Error(`Storm ${seed}: ${describe(gusts)}\n${faults.join('\n')}`);
  });
}
