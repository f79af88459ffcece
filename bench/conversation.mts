import type { BrowserContext } from '@playwright/test';
import { keyOf } from '../service/hospital/keys.ts';
import type { Service } from '../service/server.ts';
import { type Figure, median } from './figure.mts';
import { openSlowPage, press, timeUntilReadable } from './phone.mts';
import { measureLateFrames } from './scrolling.mts';

const MESSAGES = 5000;
const ANSWERS = ['Yes, it is', 'Since this morning', 'Number 12', 'By the window', 'You can come'];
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

  const sendings: number[] = [];
  for (const answer of ANSWERS) {
    await page.getByTestId('messageInput').fill(answer);
    const send = page.getByRole('button', { name: 'Send', exact: true });
    sendings.push(await timeUntilReadable(page, answer, () => press(send)));
    await page.waitForTimeout(2000);
  }
  const scrolled = await measureLateFrames('5,000 messages', page, devTools, 'up');
  await page.close();

  return [
    scrolled,
    {
      what: 'From "Send" to the message in the chat',
      value: median(sendings),
      unit: 'ms',
      aim: 100,
      details: `below 5,000 others; the first one ${Math.round(sendings[0] ?? Number.NaN)} ms`,
    },
  ];
}
