import type { App } from './app.ts';
import { expect } from './journey.ts';

export const pinPad = ({ page }: App, title = 'Enter PIN') =>
  page.getByLabel(title, { exact: true });

/** As on a phone: the keyboard is there without a tap. */
export async function typePin(app: App, title: string, pin: string) {
  await expect(pinPad(app, title)).toBeFocused();
  await app.page.keyboard.type(pin);
}
