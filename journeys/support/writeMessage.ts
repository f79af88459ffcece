import type { App } from './app.ts';
import { button, buttonWith, seen } from './visible.ts';

// All of them from the list of conversations, and up to the press on "Send".

export const field = ({ page }: App, name: string) =>
  page.getByRole('textbox', { name, exact: true }).filter({ visible: true });

export async function writeReply(app: App, subject: string, text: string) {
  await buttonWith(app, subject).click();
  await seen(app, 'messageInput').fill(text);
}

export async function chooseRecipients(app: App, ...names: string[]) {
  await button(app, 'Compose Message').click();
  for (const name of names) await app.page.getByRole('checkbox', { name, exact: true }).click();
}

export async function writeNewMessage(app: App, name: string, text: string) {
  await chooseRecipients(app, name);
  await button(app, 'Next').click();
  await field(app, 'Message').fill(text);
}
