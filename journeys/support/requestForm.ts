import type { App } from './app.ts';
import { begin, chooseDays, chooseTask, row } from './makeRequest.ts';
import { button } from './visible.ts';

export const field = ({ page }: App, name: string) => page.getByRole('textbox', { name });

/** Of a family leave. */
export async function openForm(app: App, ...days: string[]) {
  await begin(app);
  await chooseTask(app, 'FML');
  await chooseDays(app, 'Start Date', ...days);
  await button(app, 'Next').click();
  await app.page.getByTestId('Header:Family Leave Form').waitFor();
}

/** Phones give many photos the same name. */
export async function attachPhoto(app: App) {
  const choosing = app.page.waitForEvent('filechooser');
  await app.text('Attach Documents').click();
  const photo = { name: 'image.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('A') };
  await (await choosing).setFiles(photo);
}

export async function choose(app: App, name: string, option: string) {
  await row(app, name).click();
  await app.text(option).click();
}
