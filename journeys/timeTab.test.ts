/*
 * Opens the time clock site from the menu for two companies in turn, and checks that it is signed
 * in for the right one and hides its own menu.
 */
import { expect, test } from './support/journey.ts';
import { MAYA, NORTHFIELD, RIVERSIDE } from './support/names.ts';
import { seen } from './support/visible.ts';
import { openFromMenu } from './support/ways.ts';

test('the Time tab opens signed in for each company, under the header of the app', async ({
  app,
}) => {
  await app.open();
  await app.signIn(MAYA);

  for (const company of [NORTHFIELD, RIVERSIDE]) {
    await app.text(company).click();
    await openFromMenu(app, 'TimeClock');
    const site = seen(app, 'timeWebview').frameLocator('iframe');
    await expect(site.getByText(`Signed in as Maya Brooks of ${company}`)).toBeVisible();
    await expect(site.getByText('Menu of the site')).toBeHidden();
    await app.takePicture(company);

    // Returns to the list of companies, where the next round begins.
    await openFromMenu(app, 'NewSelectCompany');
  }
});
