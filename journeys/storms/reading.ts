import type { App } from '../support/app.ts';
import { seen } from '../support/visible.ts';

/** All that the app has told since it was last asked. */
export const hear = ({ page }: App): Promise<string[]> =>
  page.evaluate(() => globalThis.toldMessages?.splice(0) ?? []);

/** What they are writing into themselves is no news. */
const dialog = (app: App) =>
  seen(app, 'Alert:Dialog')
    .filter({ hasNot: app.page.getByTestId('Alert:Prompt') })
    .last();

/** Nobody says yes to a question that they didn't expect. */
export async function closeDialog(app: App) {
  const [cancel, ok] = ['Cancel', 'Ok'].map((name) => dialog(app).getByTestId(`Alert:${name}`));
  const close = (await cancel?.isVisible()) ? cancel : ok;
  if (!(await close?.isVisible())) return;
  // It may be leaving already, or lie below the page that says that there's no connection.
  await close?.click({ timeout: 500 }).catch(() => {});
}

/** Whoever wants to go on reads what lies in the way, and closes it. */
export const readOnTheWay = (app: App) =>
  app.page.addLocatorHandler(dialog(app), () => closeDialog(app));
export const readNoMore = (app: App) => app.page.removeLocatorHandler(dialog(app));
