import { type App, createApp } from './app.ts';

/** The app once more in the same browser. */
export async function openTab({ page, expectError }: App): Promise<App> {
  const errors = { expect: expectError, refuseUnexpected() {} };
  const tab = createApp(await page.context().newPage(), errors, 'another tab');
  await tab.open();
  return tab;
}
