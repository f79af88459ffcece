import { expect, test } from './support/journey.ts';
import { OWEN } from './support/names.ts';

test('a schedule of the web site opens signed in, and what it leads to elsewhere opens outside', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn(OWEN);
  await app.text('Schedules').click();
  await app.text('Year at a Glance').first().click();

  const site = app.page.frameLocator('iframe');
  await expect(site.getByText('Signed in as Owen Pratt')).toBeVisible();

  // The second half of a double tap is caught for a moment; frames can't tell.
  await app.page.getByTestId('Header:Refresh').hover();
  await site.getByText('The desk, by phone').click();
  await expect.poll(() => app.deviceCalls('outside')).toMatchObject([{ detail: 'tel:+15550100' }]);
  await site.getByText('Another page of the site').click();
  await expect(site.getByText('site/Mobile/Help')).toBeVisible();
  const [next] = service.calls({ path: 'site/Mobile/Help' });
  expect(next?.headers).not.toHaveProperty('authorization');
});
