import type { App } from './app.ts';
import { button } from './visible.ts';

export const row = ({ page }: App, label: string) =>
  page.getByRole('button', { name: new RegExp(`^${label}`) }).filter({ visible: true });

export async function begin(app: App, email = 'owen.pratt@example.org') {
  await app.open();
  await app.signIn(email);
  await app.page.getByTestId('Tab:Requests').click();
  await button(app, 'Create Request').click();
}

export async function chooseTask({ page }: App, abbreviation: string) {
  await page.getByTestId('GuidedRequest:Task').click();
  await page.getByTestId(`Select:tasks:${abbreviation}`).click();
}

/** On the month in view, such as "March 10". */
export async function chooseDays(app: App, label: string, ...days: string[]) {
  await row(app, label).click();
  await button(app, 'OK').click();
  for (const day of days) await app.page.getByRole('gridcell', { name: `${day}, ` }).click();
  await button(app, 'Done').click();
}
