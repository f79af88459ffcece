import type { BrowserContext } from '@playwright/test';
import { keyOf } from '../service/hospital/keys.ts';
import type { Service } from '../service/server.ts';
import type { Figure } from './figure.mts';
import { openSlowPage, timeUntilReadable } from './phone.mts';
import { lateFrames, scrollList } from './scrolling.mts';

const MESSAGES = 5000;
const ANSWER = 'Yes, it is';
const COLLEAGUE = 'maya.brooks@example.org';

/** A conversation of years, opened at its end. */
export async function measureConversation(
  phone: BrowserContext,
  app: string,
  { steer }: Service,
  reader: string,
): Promise<Figure[]> {
  const hospital = keyOf('company', 1);
  const content = Array.from(
    { length: MESSAGES },
    (_, index) => `${index + 1} ${'Is the bed free? '.repeat(1 + (index % 7))}`,
  );
  const threadKey = steer.addMessage(COLLEAGUE, hospital, { to: [reader], content });

  const { page, devTools } = await openSlowPage(phone);
  await page.goto(app);
  await page.getByTestId('Tab:Messages').waitFor();
  await page.waitForTimeout(2000);
  const openChat = (key: number) =>
    page.evaluate(
      (detail) => void window.dispatchEvent(new CustomEvent('dozara-link', { detail })),
      `/UniversalLinks/Company/${hospital}/Messages/${key}`,
    );
  await openChat(threadKey);
  await page.getByText(`${MESSAGES} Is the bed free?`).waitFor();
  await page.waitForTimeout(2000);

  await page.getByTestId('messageInput').fill(ANSWER);
  const sending = await timeUntilReadable(page, ANSWER, () =>
    page.getByRole('button', { name: 'Send', exact: true }).click(),
  );
  await page.waitForTimeout(2000);
  const scrolled = await scrollList(page, devTools, 'up');
  await page.close();

  return [
    lateFrames('5,000 messages', scrolled),
    {
      what: 'From "Send" to the message in the chat',
      value: sending,
      unit: 'ms',
      aim: 100,
      details: 'below 5,000 others',
    },
  ];
}
