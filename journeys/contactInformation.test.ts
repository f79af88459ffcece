import { createContactInformation } from '../service/hospital/contact.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, NORTHFIELD } from './support/names.ts';
import { pinPad } from './support/pin.ts';
import { button, seen } from './support/visible.ts';
import { openFromMenu } from './support/ways.ts';

const UPDATE = { path: 'userSettings/ContactInformation/UpdateContactInformation' };

const field = ({ page }: App, label: string) =>
  page.getByLabel(label, { exact: true }).filter({ visible: true });

async function openSettings(app: App) {
  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHFIELD).click();
  await openFromMenu(app, 'UserSettings');
}

test('contact information is changed, and nothing typed is lost on the way', async ({
  app,
  service,
}) => {
  const contact = createContactInformation();
  contact.mobilePhone.sortOrder = 3;
  contact.pager.sortOrder = 1;
  contact.homePhone.sortOrder = 2;
  service.changeMembership(GRACE, NORTHFIELD, { contact });
  await openSettings(app);
  await app.text(/^Contact Information$/).click();

  await expect(field(app, 'Mobile #')).toHaveValue('555-0117');
  const labels = await app.page.getByText(/^(Mobile|Pager|Home) #$/).allTextContents();
  expect(labels.slice(0, 3)).toEqual(['Pager #', 'Home #', 'Mobile #']);
  await app.takePicture('form');
  await field(app, 'Home #').first().fill('555-0000');
  await app.page.goBack();
  await expect(app.text('Changes Not Saved')).toBeVisible();
  await seen(app, 'Alert:Cancel').click();
  await field(app, 'Home #').first().fill('');

  await expect(button(app, 'Update')).toBeDisabled();
  await field(app, 'Mobile #').fill(' ');
  await expect(button(app, 'Update')).toBeDisabled();
  await field(app, 'Mobile #').fill('555-0117');
  await field(app, 'Pager #').fill('555-9999');

  await app.text('Pager Service Provider').click();
  await expect(app.text('54 Service Provider(s)')).toBeVisible();
  await expect(app.text('7-11 Speakout')).toBeVisible();
  await app.page.getByPlaceholder('Type to Search...').filter({ visible: true }).fill('at&t');
  await expect(app.text('3 Service Provider(s)')).toBeVisible();
  await app.takePicture('providers');
  await app.page.getByPlaceholder('Type to Search...').filter({ visible: true }).fill('verizon');
  await app.text(/^Verizon$/).click();
  await expect(app.text(/^Verizon$/)).toBeVisible();

  await app.toBackground();
  await app.toForeground();
  await expect(pinPad(app)).toBeFocused();
  await app.page.keyboard.type('1234');
  await expect(field(app, 'Pager #')).toHaveValue('555-9999');

  await app.loseNetwork();
  await expect(app.text('No Connection')).toBeVisible();
  await app.findNetwork();
  await expect(app.text('No Connection')).toBeHidden();
  await expect(field(app, 'Pager #')).toHaveValue('555-9999');

  service.answer(UPDATE, 400, { Message: 'This pager is taken.' });
  await button(app, 'Update').click();
  await expect(app.text('Contact Information Not Saved')).toBeVisible();
  await app.takePicture('refused');
  service.clearCalls();
  // Meanwhile an administrator changes another number. The service hears of this one, and its answer gets lost.
  const homePhone = { ...contact.homePhone, value: '555-0140' };
  service.changeMembership(GRACE, NORTHFIELD, { contact: { ...contact, homePhone } });
  service.lose(UPDATE);
  await button(app, 'Update').click();
  await expect(app.text('Contact Information Updated')).toBeVisible();
  await expect(seen(app, 'Header:User Settings')).toBeVisible();

  const sent = service.calls(UPDATE);
  expect(sent).toHaveLength(1);
  expect(sent[0]?.body).toMatchObject({
    submittedContactInformation: {
      contactInstructions: { value: 'Please call in the evening.' },
      mobilePhone: { value: '555-0117' },
      pager: { value: '555-9999' },
      homePhone: { value: '555-0140' },
      additionalPhoneNumber1: { value: '555-0128', additionalPhoneNumberType: 3, sortOrder: 4 },
      additionalPhoneNumber2: { value: null },
      additionalPhoneNumber3: { value: null },
      mobileServiceProvider: { phoneServiceProviderType: 1 },
      pagerServiceProvider: { phoneServiceProviderType: 45 },
    },
  });
  await app.text(/^Contact Information$/).click();
  await expect(field(app, 'Pager #')).toHaveValue('555-9999');
  await expect(app.text(/^Verizon$/)).toBeVisible();
});
