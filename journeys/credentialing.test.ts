import { expect, test } from './support/journey.ts';
import { NORTHFIELD, PRIYA } from './support/names.ts';
import { seen } from './support/visible.ts';
import { openFromMenu, openMenu } from './support/ways.ts';

test('a surgeon opens their credentials signed in, and the visit is recorded once', async ({
  app,
  service,
}) => {
  await app.open();
  await app.signIn(PRIYA);
  await openFromMenu(app, 'Credentialing');

  const site = seen(app, 'credentialingWebview').frameLocator('iframe');
  await expect(site.getByText(`Signed in as Priya Nair of ${NORTHFIELD}`)).toBeVisible();
  await app.takePicture('page');
  expect(service.calls({ path: 'Credentialing/RecordMobileLogin' })).toHaveLength(1);

  service.changeRights(PRIYA, NORTHFIELD, { isCredentialingEnabled: false });
  await app.open();
  await openMenu(app);
  await expect(seen(app, 'Header:HamburgerMenu:SignOut')).toBeVisible();
  await expect(seen(app, 'Header:HamburgerMenu:Credentialing')).toBeHidden();
});
