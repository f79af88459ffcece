import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, NORTHFIELD } from './support/names.ts';
import { typePin } from './support/pin.ts';
import { openFromMenu } from './support/ways.ts';

const TYPE = { path: 'user/updatePreferredAuthType' };

async function submitPin(app: App) {
  await app.page.getByPlaceholder('4 Digit PIN').fill('1234');
  await app.text('Submit').click();
}

async function leaveAndReturn(app: App) {
  await app.toBackground();
  await app.toForeground();
}

async function openSecurity(app: App) {
  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHFIELD).click();
  await openFromMenu(app, 'UserSettings');
  await expect(app.text('ACCOUNT SETTINGS')).toBeVisible();
  await app.takePicture('settings');
  await app.text('Biometrics & PIN Security').click();
  await expect(app.text('Change PIN')).toBeVisible();
}

test('the sensor is switched on and off again, and the PIN goes on protecting the app', async ({
  app,
  service,
}) => {
  await openSecurity(app);
  const biometrics = app.page.getByRole('switch', { name: 'Enable Biometrics' });
  await biometrics.click();
  await expect(app.text('Biometrics Not Available')).toBeVisible();
  await app.text('OK').click();

  await app.deviceAnswers('biometrics', { sensor: 'face' });
  service.answer(TYPE, 400, {});
  await biometrics.click();
  await submitPin(app);
  await expect(app.text('Biometrics Not Changed')).toBeVisible();
  await expect(biometrics).not.toBeChecked();
  await biometrics.click();
  await submitPin(app);
  await expect(biometrics).toBeChecked();

  await biometrics.click();
  await expect(app.text('Are You Sure?')).toBeVisible();
  await app.takePicture('off');
  service.clearCalls();
  await app.text('YES').click();
  await expect(biometrics).not.toBeChecked();
  expect(service.calls(TYPE).map(({ body }) => body)).toEqual([{ mobileAuthorizationType: 1 }]);

  await leaveAndReturn(app);
  await typePin(app, 'Enter PIN', '9999');
  await expect(app.text('Incorrect PIN')).toBeVisible();
  await typePin(app, 'Enter PIN', '1234');
  await expect(app.text('Change PIN')).toBeVisible();
});

test('a new PIN takes the password, and whoever gives up keeps the old one', async ({ app }) => {
  await openSecurity(app);
  const changePin = () => app.text('Change PIN').click();

  const opening = app.page.waitForEvent('popup');
  await changePin();
  await (await opening).close();
  await leaveAndReturn(app);
  await typePin(app, 'Enter PIN', '1234');

  await app.signInAfter(changePin, GRACE);
  await typePin(app, 'Enter your new PIN', '5678');
  await leaveAndReturn(app);
  await expect(app.text('Change PIN')).toBeVisible();
  await leaveAndReturn(app);
  await typePin(app, 'Enter PIN', '1234');

  await app.signInAfter(changePin, GRACE);
  await typePin(app, 'Enter your new PIN', '5678');
  await typePin(app, 'Confirm your new PIN', '5678');
  await expect(app.text('Success! Your PIN has been updated.')).toBeVisible();
  await app.takePicture('updated');

  await leaveAndReturn(app);
  await typePin(app, 'Enter PIN', '1234');
  await expect(app.text('Incorrect PIN')).toBeVisible();
  await typePin(app, 'Enter PIN', '5678');
  await expect(app.text('Change PIN')).toBeVisible();
});
