import { keyOf } from '../service/hospital/keys.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { GRACE, NORTHFIELD, NORTHGATE, OWEN } from './support/names.ts';
import { keepOnItsWay } from './support/onItsWay.ts';
import { button, seen, shifts } from './support/visible.ts';
import { openMessages } from './support/ways.ts';

const HIDES_DATA_IN_PLACE = 517;
const SENDS_COPIES_BY_EMAIL = 553;
const DAY = '2026-06-10';
const MESSAGING = `messaging/${keyOf('company', 1)}`;
const LOOKUP = { path: `${MESSAGING}/contacts/contactsForSelectedTags` };
const CREATE = { path: `${MESSAGING}/messages/create` };

const contact = ({ page }: App, name: string) => page.getByRole('checkbox', { name, exact: true });
const field = ({ page }: App, name: string) =>
  page.getByRole('textbox', { name, exact: true }).filter({ visible: true });

test('tags that nobody carries leave nobody to write to', async ({ app, service }) => {
  service.answer(LOOKUP, 200, [], 'always');
  await openMessages(app, OWEN);
  await button(app, 'Compose Message').click();
  await contact(app, 'Ben Berger').click();
  await button(app, 'Filter by tags').click();
  await contact(app, 'Ward: ICU').click();
  await button(app, 'Apply').click();
  await expect(app.text('No Contacts')).toBeVisible();
  await expect(contact(app, 'Ada Abbott')).toHaveCount(0);
  await expect(button(app, 'Filter by tags, filtered now')).toBeVisible();
  await app.takePicture('nobody');

  // One name and no word is nothing to lose.
  await seen(app, 'Navigation:Close').click();
  await expect(button(app, 'Compose Message')).toBeVisible();
});

test('a new message reaches those who are shown, once', async ({ app, service }) => {
  service.setSwitch(SENDS_COPIES_BY_EMAIL, true);
  service.changeRights(OWEN, NORTHFIELD, { isSendEmailFromMessagesEnabled: true });
  await openMessages(app, OWEN);
  await button(app, 'Compose Message').click();
  await contact(app, 'Ben Berger').click();

  await button(app, 'Filter by tags').click();
  for (const tag of ['Ward: ICU', 'Ward: Emergency', 'Team: Night Shift']) {
    await contact(app, tag).click();
  }
  await contact(app, 'Ward: Emergency').click();
  await contact(app, 'Team: Night Shift').click();
  await expect(app.text('9 Filtered Contacts')).toBeVisible();
  service.answer(LOOKUP, 500);
  await button(app, 'Apply').click();
  await expect(button(app, 'Retry')).toBeVisible();
  await app.takePicture('tags not applied');
  await button(app, 'Retry').click();
  await expect(contact(app, 'Ben Berger')).toHaveCount(0);
  await field(app, 'Search contacts').fill('ada');
  await expect(app.text('1 Filtered Contact')).toBeVisible();
  await button(app, 'Select All').click();
  await expect(button(app, 'Recipients (2)')).toBeVisible();
  await field(app, 'Search contacts').fill('');
  await button(app, 'Select All').dblclick();
  await expect(button(app, 'Recipients (10)')).toBeVisible();
  await button(app, 'Clear All').click();
  await contact(app, 'Ada Abbott').click();

  await button(app, 'Next').click();
  await expect(app.text('Ben Berger, Ada Abbott')).toBeVisible();
  await field(app, 'Subject').fill('Bed 12');
  await expect(button(app, 'Send')).toBeDisabled();
  await field(app, 'Message').fill(' Is it free? ');
  await app.page.getByRole('switch', { name: 'Email + Dozara Message' }).click();
  await button(app, 'Accept').click();
  service.answer(CREATE, 400, {});
  await button(app, 'Send').click();
  await expect(app.text('Your message has not been sent.')).toBeVisible();
  await app.takePicture('not sent');
  expect(service.calls(CREATE).at(-1)?.body).toMatchObject({ SendAsEmail: true });
  await seen(app, 'Navigation:Back').click();
  await seen(app, 'Navigation:Close').click();
  await app.text('Cancel').click();
  await button(app, 'Next').click();
  await expect(field(app, 'Message')).toHaveValue(' Is it free? ');
  await seen(app, 'Tab:Messages').click();
  await button(app, 'Compose Message').click();
  await button(app, 'Next').click();
  await expect(field(app, 'Message')).toHaveValue(' Is it free? ');

  service.clearCalls();
  service.delay(CREATE, 500);
  await button(app, 'Send').dblclick();
  await expect(app.text('Success! Your message has been successfully sent.')).toBeVisible();
  await expect(button(app, /Bed 12/)).toBeVisible();
  const [call, ...others] = service.calls(CREATE);
  expect(others).toEqual([]);
  expect(call?.body).toMatchObject({
    Users: [expect.any(String), expect.any(String)],
    Groups: [],
    Subject: 'Bed 12',
    Content: 'Is it free?',
    // Accepted for what was written on an earlier visit.
    SendAsEmail: false,
  });

  await button(app, 'Compose Message').click();
  await expect(contact(app, 'Ada Abbott')).not.toBeChecked();
});

test('a shift leads to a message to its owner, and on to the conversation', async ({
  app,
  service,
}) => {
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  const entry = {
    currentUserCanMessageStaff: true,
    staffMemberUserKey: keyOf('account', 1),
    staffMemberUserName: 'Maya Brooks',
  };
  service.addShift(OWEN, NORTHFIELD, { date: DAY, start: '07:00', end: '15:00', entry });
  await app.open();
  await app.signIn(OWEN);
  await shifts(app, DAY).click();
  await seen(app, 'ScheduleEntryDetails:SendMessageButton').click();
  await expect(app.text('Maya Brooks')).toBeVisible();
  await field(app, 'Message').fill('Can you take my shift?');
  await seen(app, 'Navigation:Back').click();
  await app.letFingerRest();
  await seen(app, 'ScheduleEntryDetails:SendMessageButton').click();
  await button(app, 'Send').click();
  await expect(seen(app, 'messageInput')).toBeVisible();
  await expect(app.text('Can you take my shift?')).toBeVisible();
  await app.takePicture('conversation');
  expect(service.calls(CREATE)).toHaveLength(1);
});

test('what was written is covered while patient data are hidden, and waits in its company', async ({
  app,
  service,
}) => {
  service.setSwitch(HIDES_DATA_IN_PLACE, true);
  await app.open();
  await app.signIn(GRACE);
  await app.text(NORTHGATE).click();
  await seen(app, 'Tab:Messages').click();
  await button(app, 'Compose Message').click();
  await contact(app, 'Ada Abbott').click();
  await button(app, 'Next').click();
  await field(app, 'Message').fill('Mr. Hale left');

  await app.toBackground();
  await app.toForeground();
  await app.text('Unlock to see what you wrote').click();
  await app.takePicture('unlocking');
  await button(app, 'PIN').click();
  await app.page.getByRole('textbox', { name: '4 Digit PIN' }).fill('1234');
  await app.text('Submit').click();
  await expect(field(app, 'Message')).toHaveValue('Mr. Hale left');

  const enter = async (number: number) => {
    await app.openLink(`/UniversalLinks/Company/${keyOf('company', number)}/Messages/0`);
    await expect(seen(app, 'Navigation:Back')).toBeVisible();
    await seen(app, 'Navigation:Back').click();
  };
  await enter(1);
  await button(app, 'Compose Message').click();
  await expect(contact(app, 'Ada Abbott')).not.toBeChecked();
  await enter(3);
  await button(app, 'Compose Message').click();
  await button(app, 'Next').click();
  await expect(field(app, 'Message')).toHaveValue('Mr. Hale left');
  await expect(app.text('Ada Abbott')).toHaveCount(1);
});

test('no name moves under the finger as a message comes', async ({ app, service }) => {
  const PAGE = 'sendPage/send';
  service.answer({ path: PAGE }, 400);
  await app.open();
  await app.signIn(OWEN);
  await shifts(app).first().click();
  await button(app, 'Page').click();
  await field(app, 'Call Back Number').fill('5550199');
  const letItArrive = await keepOnItsWay(app, PAGE);
  await button(app, 'Send').click();
  await seen(app, 'Tab:Messages').click();
  await button(app, 'Compose Message').click();
  const place = () => contact(app, 'Ada Abbott').boundingBox();
  await expect(contact(app, 'Ada Abbott')).toBeVisible();
  const before = await place();

  letItArrive();
  await expect(button(app, 'Retry')).toBeVisible();
  // Room for the message is made a moment later.
  await app.page.waitForTimeout(500);
  expect(await place()).toEqual(before);
});
