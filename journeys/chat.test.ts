import { keyOf } from '../service/hospital/keys.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, MAYA, NORTHFIELD, NORTHGATE, OWEN } from './support/names.ts';
import { button, seen } from './support/visible.ts';

const HIDES_DATA_IN_PLACE = 517;
const TELLS_OF_NEWS = 1153;

const input = (app: App) => seen(app, 'messageInput');
const sendButton = ({ page }: App) => page.getByRole('button', { name: 'Send', exact: true });

async function send(app: App, text: string) {
  await input(app).fill(text);
  await sendButton(app).dblclick();
}

const linkTo = (companyKey: string, threadKey: number) =>
  `/UniversalLinks/Company/${companyKey}/Messages/${threadKey}`;
const FIRST_COMPANY = keyOf('company', 1);

test('two people talk, one of them loses the network, and a file goes along', async ({
  app,
  phoneOf,
  service,
}) => {
  service.setSwitch(TELLS_OF_NEWS, true);
  const threadKey = service.addMessage(OWEN, NORTHFIELD, { to: [MAYA], content: 'Is bed 4 free?' });
  service.readMessages(MAYA, NORTHFIELD, threadKey);
  service.addMessage(OWEN, NORTHFIELD, { threadKey, content: ['Maya?', 'It is urgent'] });
  const link = linkTo(FIRST_COMPANY, threadKey);
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await app.openLink(link);
  await expect(app.text('New Messages')).toBeVisible();
  await app.takePicture('new');

  const owen = await phoneOf(OWEN);
  await expect(seen(owen, 'Header:Home')).toBeVisible();
  await owen.openLink(link);
  await expect(owen.text('It is urgent')).toBeVisible();

  service.clearCalls();
  const path = `messaging/${FIRST_COMPANY}/messageThreads/${threadKey}/messages`;
  service.answer({ method: 'POST', path }, 400, {});
  await send(app, ' From 7 ');
  await expect(app.text(/^Not sent/)).toBeVisible();
  await input(app).fill('Once the room');
  await app.takePicture('not sent');
  await app.loseNetwork();
  await expect(app.text('No Connection')).toBeVisible();
  await app.findNetwork();
  await app.text('Send Again').dblclick();

  await expect(owen.text('From 7')).toBeVisible();
  // Who doesn't see where they stand hears who wrote them.
  const saidBy = (name: string) => owen.page.getByRole('group', { name, exact: true });
  await expect(saidBy('Maya Brooks').getByText('From 7')).toBeVisible();
  await expect(saidBy('You').getByText('It is urgent')).toBeVisible();
  await expect(app.text('New Messages')).toBeHidden();
  await expect(input(app)).toHaveValue('Once the room');
  const posts = service.calls({ method: 'POST', path });
  expect(posts.map(({ body }) => body)).toEqual([{ Content: ' From 7 ' }, { Content: ' From 7 ' }]);

  const choosing = owen.page.waitForEvent('filechooser');
  await owen.page.getByRole('button', { name: 'Attach Documents' }).click();
  const file = { name: 'list.pdf', mimeType: 'application/pdf', buffer: Buffer.from('Beds') };
  await (await choosing).setFiles(file);
  await sendButton(owen).click();
  await expect(app.text('list.pdf')).toBeVisible();
  await owen.takePicture('own file');
});

test('what is written for one conversation stays there when a notification opens another', async ({
  app,
  service,
}) => {
  const bed = service.addMessage(MAYA, NORTHFIELD, { to: [OWEN], content: 'Is bed 4 free?' });
  await app.open();
  await app.signIn(OWEN);
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await app.openLink(linkTo(FIRST_COMPANY, bed));
  await expect(app.text('Is bed 4 free?')).toBeVisible();
  service.answer({ method: 'POST', body: { Content: 'Yes' } }, 500);
  await send(app, 'Yes');
  await input(app).fill('Ask Mr. Hale');
  await button(app, 'Delete').click();
  const question = app.text('What you wrote will be gone.');
  await expect(question).toBeVisible();

  const list = service.addMessage(MAYA, NORTHFIELD, {
    to: [OWEN, 'Ada Abbott'],
    content: 'Who has the list?',
  });
  await app.push({ press: { id: 'list', data: service.pushes(OWEN).at(-1) ?? {} } });
  await expect(app.text('Who has the list?')).toBeVisible();
  // What is answered here isn't between two.
  await expect(app.text('2 others - Ada Abbott, Maya Brooks')).toBeVisible();
  await expect(app.text('Is bed 4 free?')).toBeHidden();
  await expect(question).toBeHidden();
  await expect(input(app)).toHaveValue('');
  await send(app, 'I do');
  await expect(input(app)).toHaveValue('');

  await app.openLink(linkTo(FIRST_COMPANY, bed));
  await expect(input(app)).toHaveValue('Ask Mr. Hale');
  await expect(app.text('Send Again')).toBeVisible();
  const posts = service.calls({ method: 'POST', path: 'messaging/*' });
  expect(posts.map(({ path }) => path)).toEqual(
    [bed, list].map((key) => `messaging/${FIRST_COMPANY}/messageThreads/${key}/messages`),
  );
});

test('whoever picks up the phone reads nothing, and a touch asks for the PIN first', async ({
  app,
  service,
}) => {
  service.setSwitch(HIDES_DATA_IN_PLACE, true);
  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHGATE).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  const threadKey = service.addMessage('Ada Abbott', NORTHGATE, {
    to: [GRACE],
    content: 'Mr. Hale: https://example.org/hale',
  });
  await app.openLink(linkTo(keyOf('company', 3), threadKey));
  await expect(app.text(/Mr\. Hale/)).toBeVisible();
  service.answer({ method: 'POST', body: { Content: 'Hale?' } }, 400);
  await send(app, 'Hale?');
  await expect(app.text('Send Again')).toBeVisible();
  await input(app).fill('Mr. Hale left');
  expect((await app.deviceCalls('screenCapture')).at(-1)).toMatchObject({ operation: 'disable' });

  await app.toBackground();
  await app.toForeground();
  await expect(app.text('******')).toHaveCount(2);
  await expect(app.text(/^Not sent/)).toBeVisible();
  await app.takePicture('hidden');
  await expect(app.page.getByText('Hale')).toHaveCount(0);
  await expect(sendButton(app)).toBeDisabled();
  await button(app, 'Messages are hidden. Unlock them').click();
  await app.page.getByRole('button', { name: 'PIN' }).click();
  await app.page.getByRole('textbox', { name: '4 Digit PIN' }).fill('1234');
  await app.text('Submit').click();

  await expect(app.text(/https:/)).toBeVisible();
  await expect(input(app)).toHaveValue('Mr. Hale left');
});

test('a long conversation is as high before its messages are drawn as after', async ({
  app,
  service,
}) => {
  const question = 'Is the bed free, or does the patient wait for Dr. Wilson? ';
  const content = Array.from({ length: 100 }, (_, index) => question.repeat(1 + index / 20));
  const threadKey = service.addMessage(MAYA, NORTHFIELD, { to: [OWEN], content });
  service.addMessage(OWEN, NORTHFIELD, { threadKey, content: [...content, 'It is free'] });
  await app.open();
  await app.signIn(OWEN);
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await app.openLink(linkTo(FIRST_COMPANY, threadKey));
  await expect(app.text('It is free')).toBeInViewport();

  const heights = await app.text('It is free').evaluate(async (message) => {
    let list = message;
    while (!list.scrollTop) list = list.parentElement as HTMLElement;
    const before = list.scrollHeight;
    while (list.scrollTop > 0) {
      list.scrollBy(0, -300);
      await new Promise(requestAnimationFrame);
      await new Promise(requestAnimationFrame);
    }
    return { before, after: list.scrollHeight };
  });
  // Each machine has fonts of its own.
  expect(Math.abs(heights.after / heights.before - 1)).toBeLessThan(0.02);
});

test('whoever reads older messages goes on there after another page, though new ones came', async ({
  app,
  service,
}) => {
  service.setSwitch(HIDES_DATA_IN_PLACE, true);
  const content = Array.from({ length: 80 }, (_, index) => `Bed ${index + 1} is free. `.repeat(9));
  const threadKey = service.addMessage('Ada Abbott', NORTHGATE, { to: [GRACE], content });
  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHGATE).click();
  await expect(seen(app, 'Header:Home')).toBeVisible();
  await app.openLink(linkTo(keyOf('company', 3), threadKey));
  await expect(app.text(/^Bed 80 /)).toBeInViewport();
  await app.text(/^Bed 80 /).hover();
  await app.page.mouse.wheel(0, -3030);
  const older = app.text(/^Bed 48 /);
  await expect(older).toBeInViewport();
  const place = await older.boundingBox();

  async function comeBackToNews(news: string, comeBack: () => Promise<void>) {
    service.addMessage('Ada Abbott', NORTHGATE, { threadKey, content: news });
    const answer = app.page.waitForResponse(async (response) =>
      (await response.text()).includes(news),
    );
    await comeBack();
    await answer;
    await app.letFingerRest();
    expect(await older.boundingBox()).toEqual(place);
  }
  await seen(app, 'Messages:Details').click();
  await expect(app.text('Ada Abbott').first()).toBeVisible();
  await comeBackToNews('Bed 81, too', () => seen(app, 'Navigation:Back').click());

  await app.toBackground();
  await app.toForeground();
  await button(app, 'Messages are hidden. Unlock them').click();
  await button(app, 'PIN').click();
  await app.page.getByRole('textbox', { name: '4 Digit PIN' }).fill('1234');
  await comeBackToNews('Bed 82, too', () => app.text('Submit').click());

  await send(app, 'Thank you');
  await expect(app.text('Thank you')).toBeInViewport();
  service.addMessage('Ada Abbott', NORTHGATE, { threadKey, content: 'Not at all' });
  await seen(app, 'Messages:Details').click();
  await seen(app, 'Navigation:Back').click();
  await expect(app.text('Not at all')).toBeInViewport();
});
