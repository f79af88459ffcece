import { test } from '../../support/journey.ts';
import { clash } from './clash.ts';
import { describeClash, forecastClash } from './forecastClash.ts';

/** `CLASHES=100` lets so many happen, `CLASH=17` one of them again. */
const { CLASHES = '0', CLASH } = process.env;
const seeds = CLASH ? [Number(CLASH)] : Array.from({ length: Number(CLASHES) }, (_, i) => i + 1);

test.use({ trace: CLASH ? 'on' : 'off', screenshot: 'off' });

for (const seed of seeds) {
  const forecast = forecastClash(seed);
  test(`clash ${seed}: ${describeClash(forecast)}`, async ({ phoneOf, service }) => {
    const faults = await clash(phoneOf, service, forecast);
    if (faults.length)
      throw new Error(`Clash ${seed}: ${describeClash(forecast)}\n${faults.join('\n')}`);
  });
}
