/*
 * Follows the spans that the app sends to the service, with the switch for them on and with it
 * left alone. Both tests sign in, wait for the list of companies and move the clock of the page on
 * by ten seconds before they read what the service received.
 */
import type { ReceivedSpan } from '../service/web/spans.ts';
import { expect, test } from './support/journey.ts';

const MOBILE_OTEL = 990;

test('the operators see how long starts and calls take, and nobody’s data', async ({
  app,
  service,
}) => {
  // A function, so that each poll below reads the calls afresh; one call carries an array of
  // spans.
  const spans = () =>
    service.calls({ path: 'traces' }).flatMap(({ body }) => body as ReceivedSpan[]);
  service.setSwitch(MOBILE_OTEL, true);
  await app.open();
  await app.signIn();
  await expect(app.text('Select a Company')).toBeVisible();
  await app.page.clock.fastForward('00:10');

  await expect
    .poll(() => spans().map(({ name }) => name))
    .toEqual(expect.arrayContaining(['App.Start', 'Resume.OnLoginComplete']));
  const [company] = spans().filter(({ name }) => name.endsWith('/api/company/assigned'));
  expect(company).toMatchObject({
    attributes: { 'http.method': 'GET', 'os.name': 'Android', 'service.name': 'Dozara.Mobile' },
  });
  const addresses = spans().map(({ attributes }) => attributes['http.url'] ?? '');
  expect(addresses.join()).not.toMatch(/\?|traces|ping/);

  const [traced] = service.calls({ path: 'company/assigned' });
  // An X-Ray header has a hyphen after the first eight digits of the trace id, so only the rest is
  // compared.
  expect(traced?.headers['x-amzn-trace-id']).toContain(company?.trace.slice(8));
});

test('nothing is traced unless it is switched on', async ({ app, service }) => {
  await app.open();
  await app.signIn();
  await expect(app.text('Select a Company')).toBeVisible();
  await app.page.clock.fastForward('00:10');
  expect(service.calls({ path: 'traces' })).toEqual([]);
  const traced = service.calls().filter(({ headers }) => 'x-amzn-trace-id' in headers);
  expect(traced).toEqual([]);
});
