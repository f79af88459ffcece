import type { App } from './app.ts';
import { seen } from './visible.ts';

// The ways that many journeys take.

export async function openMessages(app: App, person: string) {
  await app.open();
  await app.signIn(person);
  await seen(app, 'Tab:Messages').click();
}

export async function openNotifications(app: App) {
  await seen(app, 'Tab:Messages').click();
  await seen(app, 'NavTab:NotificationCenterNotifications').click();
}

export const openMenu = (app: App) => seen(app, 'Header:HamburgerMenu').first().click();

/** Items are named by the screen that they open. */
export async function openFromMenu(app: App, screen: string) {
  await openMenu(app);
  await seen(app, `Header:HamburgerMenu:${screen}`).click();
}

export async function changeCompany(app: App, company: string) {
  await openFromMenu(app, 'NewSelectCompany');
  await app.text(company).click();
}
