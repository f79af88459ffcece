import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { keyOf } from './hospital/keys.ts';
import { type Service, startService } from './server.ts';
import { ask, createBrowser, type Tokens } from './testing/browser.ts';

const NORTHFIELD = keyOf('company', 1);
const RIVERSIDE = keyOf('company', 2);
const TOKYO = keyOf('company', 5);
const HOUR_MS = 60 * 60 * 1000;

let service: Service;
let maya: Tokens;
let alice: Tokens;
let grace: Tokens;

before(async () => {
  service = await startService();
  [maya, alice, grace] = await Promise.all(
    ['maya.brooks', 'alice.carver', 'grace.holm'].map((name) =>
      createBrowser(service.url).signIn(`${name}@example.org`),
    ) as [Promise<Tokens>, Promise<Tokens>, Promise<Tokens>],
  );
});
beforeEach(() => service.steer.reset());
after(() => service.close());

async function answerOf<T>(
  ...question: Parameters<typeof ask> extends [string, ...infer Rest] ? Rest : never
) {
  return (await (await ask(service.url, ...question)).json()) as T;
}

test('a company opens only to its people, and to administrators', async () => {
  const table: [string, Tokens, string | undefined, number][] = [
    ['own company', maya, NORTHFIELD, 200],
    ['no company header', maya, undefined, 400],
    ['foreign company', maya, TOKYO, 403],
    ['administrator', alice, TOKYO, 200],
  ];
  for (const [name, tokens, companyKey, status] of table) {
    const answer = await ask(service.url, tokens, 'badgeCounts', { companyKey });
    assert.equal(answer.status, status, name);
  }

  service.steer.leaveCompany('maya.brooks@example.org', 'Northfield General Hospital');
  const answer = await ask(service.url, maya, 'badgeCounts', { companyKey: NORTHFIELD });
  assert.equal(answer.status, 403);
});

test('a token that is missing, forged, too old or of another kind is refused', async () => {
  const statusFor = async (tokens: Tokens) =>
    (await ask(service.url, tokens, 'user/getMobileUserInfo')).status;

  assert.equal(await statusFor({ ...maya, access_token: '' }), 401);
  assert.equal(
    await statusFor({ ...maya, access_token: `${maya.access_token.slice(0, -9)}forgery00` }),
    401,
  );
  assert.equal(await statusFor({ ...maya, access_token: maya.id_token }), 401);
  service.steer.reset({ clock: new Date(Date.now() + 2 * HOUR_MS).toISOString() });
  assert.equal(await statusFor(maya), 401);
  service.steer.reset({ clock: new Date().toISOString() });
  assert.equal(await statusFor(maya), 200);
});

test('older calls name the fields of a company with capital letters, newer ones without', async () => {
  const [older] = await answerOf<Record<string, unknown>[]>(maya, 'company');
  const { items } = await answerOf<{ items: Record<string, unknown>[] }>(maya, 'company/assigned');

  assert.deepEqual(
    [older?.CompanyKey, older?.TimeFormatType, items[0]?.companyKey, items[0]?.timeFormatType],
    [NORTHFIELD, '12-Hour', NORTHFIELD, 0],
  );
  assert.deepEqual(
    items.map(({ companyKey }) => companyKey),
    [NORTHFIELD, RIVERSIDE],
  );
});

test('a new PIN takes the place of the old one', async () => {
  const isRight = (MobilePIN: string) =>
    answerOf<boolean>(grace, 'user/pin/authenticate', { body: { MobilePIN } });

  assert.deepEqual([await isRight('1234'), await isRight('9999')], [true, false]);
  const refused = await answerOf<{ HasError: boolean }>(grace, 'user/pin', {
    body: { MobilePIN: '12' },
  });
  assert.equal(refused.HasError, true);
  await ask(service.url, grace, 'user/pin', { body: { MobilePIN: '9999' } });
  assert.deepEqual([await isRight('1234'), await isRight('9999')], [false, true]);
});

test('people change only the contact details that are theirs to change', async () => {
  const path = 'userSettings/ContactInformation';
  const inCompany = { companyKey: NORTHFIELD };
  const submittedContactInformation = {
    mobilePhone: { value: '555-0199' },
    additionalPhoneNumber1: { value: '555-0199' },
  };
  const update = { companyKey: NORTHFIELD, submittedContactInformation };
  await ask(service.url, maya, `${path}/UpdateContactInformation`, { ...inCompany, body: update });

  const stored = await answerOf<Record<string, { value: string }>>(
    maya,
    `${path}/GetContactInformation?CompanyKey=${NORTHFIELD}`,
    inCompany,
  );
  assert.equal(stored.mobilePhone?.value, '555-0199');
  assert.equal(stored.additionalPhoneNumber1?.value, '555-0128');
});

test('the chosen profile is kept and brings its own rights', async () => {
  const priya = await createBrowser(service.url).signIn('priya.nair@example.org');
  const inCompany = { companyKey: NORTHFIELD };
  const query = `CompanyKey=${NORTHFIELD}`;
  const profiles = await answerOf<{ Name: string; UserProfileKey: string }[]>(
    priya,
    `user/profiles?${query}`,
    inCompany,
  );
  const scheduler = profiles.find(({ Name }) => Name === 'Scheduler');
  const isScheduled = async () =>
    (await answerOf<{ isScheduledUser: boolean }>(priya, `navigation?${query}`, inCompany))
      .isScheduledUser;

  assert.equal(await isScheduled(), true);
  const body = { CompanyKey: NORTHFIELD, UserProfileKey: scheduler?.UserProfileKey };
  await ask(service.url, priya, 'user/profile/select', { ...inCompany, body });
  assert.deepEqual(await answerOf(priya, `user/profile/selected?${query}`, inCompany), scheduler);
  assert.equal(await isScheduled(), false);
});
