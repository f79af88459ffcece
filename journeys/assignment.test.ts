import type { Service } from '../service/server.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { button, shifts } from './support/visible.ts';

const DAY = '2026-03-10';

test.use({ now: '2026-03-10T09:00:00-04:00' });

const field = ({ page }: App, name: string) => page.getByRole('textbox', { name });

type Steer = Service['steer'];

/** Opens the only shift of the day. */
async function openShift(
  app: App,
  steer: Steer,
  entry: Parameters<Steer['changeEntries']>[3] = {},
  isPosted = false,
) {
  steer.removeShifts(OWEN, NORTHFIELD, DAY);
  const newShift = { date: DAY, start: '07:00', end: '15:00', entry };
  const key = steer.addShift(OWEN, NORTHFIELD, newShift);
  if (isPosted) steer.postShift(NORTHFIELD, { key, date: DAY });
  await app.open();
  await app.signIn(OWEN);
  await shifts(app, DAY).click();
  await expect(app.page.getByTestId('Header:Assignment Detail')).toBeVisible();
}

test('a shift of one’s own opens, and leads back to its day', async ({ app, service }) => {
  await openShift(app, service);
  await expect(app.text('7:00 am')).toBeVisible();
  await expect(app.text('3:00 pm')).toBeVisible();

  const [call] = service.calls({ path: 'schedule/entry' });
  expect(call?.query).toMatchObject({ IsViewFromQuickLink: 'false' });
  expect(call?.query).not.toHaveProperty('LinkKey');
  expect(call?.headers).not.toHaveProperty('x-dozara-override-companykey');

  await button(app, 'Back').click();
  await expect(shifts(app, DAY)).toBeVisible();
});

test('a double tap on the way back leaves one page, not two', async ({ app, service }) => {
  await openShift(app, service);
  await button(app, 'Page').click();
  await expect(field(app, 'Message')).toBeVisible();
  await button(app, 'Back').dblclick();
  await expect(field(app, 'Message')).toHaveCount(0);
  await expect(app.page.getByTestId('Header:Assignment Detail')).toBeVisible();
});

test('a page goes out once, and one that fails can be taken up again', async ({ app, service }) => {
  const PAGE = { path: 'sendPage/send' };
  const failure = app.text('An error has occurred while sending the page');
  service.changeRights(OWEN, NORTHFIELD, { pagerSettings: { maxMessageLength: 200 } });
  await openShift(app, service);

  await button(app, 'Page').click();
  await expect(button(app, 'Send')).toBeDisabled();
  await expect(app.text('Owen Pratt')).toBeVisible();
  await field(app, 'Call Back Number').fill('5');
  await expect(button(app, 'Send')).toBeEnabled();
  await field(app, 'Message').fill('x'.repeat(201));
  await expect(app.text('201/200 Character Limit')).toHaveCSS('color', 'rgb(169, 68, 66)');
  await expect(app.text('Owen Pratt')).toBeVisible();
  await app.takePicture('too long a page');
  await expect(button(app, 'Send')).toBeDisabled();
  await field(app, 'Message').fill('Bed 12');
  await button(app, 'Send').dblclick();
  await expect(app.text('Page has successfully been sent')).toBeVisible();
  expect(service.calls(PAGE).map(({ body }) => body)).toEqual([
    expect.objectContaining({
      FromName: '',
      CallbackNumber: '5',
      Message: 'Bed 12',
      IsPager: true,
    }),
  ]);

  service.answer(PAGE, 200, { IsValid: false });
  await button(app, 'Page').click();
  await field(app, 'Call Back Number').fill('5550199');
  await button(app, 'Send').click();
  await expect(failure).toHaveCount(1);
  await expect(app.text(/on March 10, 2026, Owen Pratt$/).last()).toBeVisible();
  // The end of the page can be scrolled clear of the message.
  await button(app, 'Request To Remove').click({ trial: true, timeout: 5000 });
  await button(app, 'Page').click();
  await field(app, 'Call Back Number').fill('6');
  await app.text('Retry').click();
  await expect(field(app, 'Call Back Number')).toHaveValue('5550199');
  await expect(failure).toHaveCount(0);
  await button(app, 'Back').click();
  await app.text('OK').click();
  await expect(field(app, 'Call Back Number')).toHaveValue('6');
});

test('a page whose answer comes while the app is away, or never, is told on return', async ({
  app,
  service,
}) => {
  const PAGE = { path: 'sendPage/send' };
  service.hold(PAGE);
  await openShift(app, service);
  async function send() {
    await button(app, 'Page').click();
    await field(app, 'Call Back Number').fill('5');
    await button(app, 'Send').click();
    await expect(app.page.getByTestId('Header:Assignment Detail')).toBeVisible();
  }

  await send();
  await app.toBackground();
  service.release();
  await app.page.waitForTimeout(6000);
  await app.toForeground();
  await expect(app.text('Page has successfully been sent')).toBeVisible();

  // The browser itself sends a dropped call once more.
  service.drop(PAGE, 'always');
  await send();
  await expect(app.text(/the page may have been sent/)).toBeVisible();
});

test('a half-written page asks before it is thrown away', async ({ app, service }) => {
  await openShift(app, service);
  await button(app, 'Page').click();
  await field(app, 'Message').fill('Bed 12');
  const back = button(app, 'Back');

  await back.dblclick();
  await app.page.goBack();
  await app.text('Cancel').click();
  await expect(app.text('Page Not Sent')).toHaveCount(0);
  await expect(field(app, 'Message')).toHaveValue('Bed 12');
  await app.page.goBack();
  await app.text('OK').click();
  await expect(app.page.getByTestId('Header:Assignment Detail')).toBeVisible();
});

const NOTHING_ALLOWED = {
  currentUserCanManageTimePunches: false,
  currentUserIsAllowedToSwap: false,
  currentUserCanSendToSwapMarket: false,
  currentUserCanSplitShift: false,
  currentUserIsAllowedToRequestRemoveEntry: false,
};
const ON_OFFER = {
  ...NOTHING_ALLOWED,
  currentUserIsAllowedToRemoveShift: true,
  swapMarketItemKey: 's',
};
const WITH_PUNCHES = { ...NOTHING_ALLOWED, currentUserCanManageTimePunches: true };

for (const { name, entry, buttons } of [
  { name: 'nothing is allowed', entry: NOTHING_ALLOWED, buttons: [] },
  { name: 'it can be taken back', entry: ON_OFFER, buttons: [/Remove from Available Shifts$/] },
  { name: 'its punches can be put right', entry: WITH_PUNCHES, buttons: [/Manage Time Punches$/] },
]) {
  test(`the buttons under a shift where ${name}`, async ({ app, service }) => {
    await openShift(app, service, entry);
    await expect(app.text('Task Extension')).toBeVisible();
    await expect.poll(() => service.calls({ path: 'swap/swapOptions' })[0]?.status).toBe(200);
    await expect(button(app, /^(Send|Swap|Split|Remove|Undo|Request|Manage)/)).toHaveText(buttons);
  });
}

test('a shift that is refused, then fails, opens at the next try', async ({ app, service }) => {
  service.answer({ path: 'schedule/entry' }, 403);
  service.answer({ path: 'schedule/entry' }, 500);
  await openShift(app, service);

  await expect(app.text(/You don't have access/)).toBeVisible();
  await button(app, 'Retry').click();
  await expect(app.text(/Something went wrong/)).toBeVisible();
  await expect(app.text(/API Error/)).toHaveCount(0);
  await button(app, 'Retry').click();
  await expect(app.text('7:00 am')).toBeVisible();
});

test('a shift taken off the market loses its pin on Home', async ({ app, service }) => {
  service.answer({ path: 'swapMarket/remove' }, 409);
  await openShift(app, service, {}, true);
  const remove = button(app, 'Remove from Available Shifts');

  await remove.click();
  await expect(app.text(/Somebody else changed this/)).toHaveCount(1);
  await app.text('OK').click();
  await app.letFingerRest();
  const callsBefore = service.calls({ path: 'schedule' }).length;
  await remove.click();
  await expect(shifts(app, DAY)).toBeVisible();
  await expect.poll(() => service.calls({ path: 'schedule' }).length).toBeGreaterThan(callsBefore);
});

const WORDY = {
  scheduleNote: `Bring the keys of the pharmacy.\n\nhttps://example.org/${'long'.repeat(20)}`,
  staffDisplayFormat: 5,
  tags: [{ tagKey: '1', category: 'Skill', label: 'Continuous renal replacement therapy' }],
  staffMember: {
    firstName: 'عبد الرحمن',
    lastName: 'الهاشمي الموسوي',
    contactInstructions: '<p>Call <b>after 6</b></p><script>document.title = "run"</script>',
    phoneNumbers: [{ type: 2, phoneNumber: '+44 (0)20 7946 0958 ext. 41234' }],
  },
};

for (const width of [320, 390]) {
  test(`long notes and names from right to left fit ${width} points`, async ({ app, service }) => {
    await app.page.setViewportSize({ width, height: 844 });
    await openShift(app, service, WORDY);
    await expect(app.text('after 6')).toBeVisible();
    await app.takePicture('details');
    for (const text of [/pharmacy/, /^عبد الرحمن/, /7946/, /renal/]) {
      await app.text(text).scrollIntoViewIfNeeded();
      await expect(app.text(text)).toBeInViewport({ ratio: 1 });
    }
    expect(await app.page.title()).not.toBe('run');
  });
}
