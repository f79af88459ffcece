import { expect, test } from './support/journey.ts';
import { seen } from './support/visible.ts';

test('the Time tab opens signed in for each company, under the header of the app', async ({
  app,
}) => {
  await app.open();
  await app.signIn('maya.brooks@example.org');

  for (const company of ['Northfield General Hospital', 'Riverside Children’s Clinic']) {
    await app.text(company).click();
    await seen(app, 'Header:HamburgerMenu').click();
    await seen(app, 'Header:HamburgerMenu:TimeClock').click();
    const site = seen(app, 'timeWebview').frameLocator('iframe');
    await expect(site.getByText(`Signed in as Maya Brooks of ${company}`)).toBeVisible();
    await expect(site.getByText('Menu of the site')).toBeHidden();
    await app.takePicture(company);

    await seen(app, 'Header:HamburgerMenu').click();
    await seen(app, 'Header:HamburgerMenu:NewSelectCompany').click();
  }
});
