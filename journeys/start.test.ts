import { expect, test } from './support/journey.ts';

test('the app opens', async ({ app }) => {
  await app.open();
  await expect(app.text('Dozara')).toBeVisible();
  await app.takePicture('first screen');
});
