import { expect, test } from './support/journey.ts';

test('the Time tab opens signed in, for the company that is open, under the header of the app', async ({
  app,
}) => {
  // The clock of these tests wants to run in the frame as well.
  app.expectError(/Blocked script execution/);
  await app.open();
  await app.signIn('maya.brooks@example.org');
  await app.text('Home').first().waitFor();

  const site = app.page.frameLocator('iframe:visible');
  for (const company of ['Northfield General Hospital', 'COMPANY2']) {
    await app.openLink('x');
    await expect(site.getByText(`Signed in as Maya Brooks of ${company}`)).toBeVisible();
    await expect(site.getByText('Menu of the site')).toBeHidden();
  }
  await app.takePicture('page');
});
