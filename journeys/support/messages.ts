import { type BrowserContext, expect, type Page } from '@playwright/test';

declare global {
  var toldMessages: string[] | undefined;
}

/** Messages go by themselves, sooner than a busy machine looks: all are noted as they come. */
export const noteMessages = (context: BrowserContext) =>
  context.addInitScript(() => {
    const noted = new WeakSet<Element>();
    const told: string[] = [];
    globalThis.toldMessages = told;
    new MutationObserver(() => {
      for (const message of document.querySelectorAll(
        '[role="alert"], [role="status"], [role="alertdialog"]',
      )) {
        if (!noted.has(message)) told.push(message.textContent ?? '');
        noted.add(message);
      }
    }).observe(document, { childList: true, subtree: true });
  });

/** Waits for a message that nobody has waited for yet, and answers all of its text. */
export async function waitForMessage(page: Page, text: string | RegExp): Promise<string> {
  let told: string | undefined;
  const take = (wanted: string | RegExp) => {
    const messages = globalThis.toldMessages ?? [];
    const index = messages.findIndex((message) => message.match(wanted));
    return index < 0 ? undefined : messages.splice(index, 1)[0];
  };
  await expect
    .poll(
      async () => {
        told = await page.evaluate(take, text);
        return told;
      },
      { message: `The app says "${text}"` },
    )
    .toBeDefined();
  return told as string;
}
