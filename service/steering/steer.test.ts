import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { type Service, startService } from '../server.ts';
import { type RemoteSteering, steerService } from '../steer.ts';
import { ask, createBrowser } from '../testing/browser.ts';
import type { RecordedCall } from '../web/callLog.ts';
import { isMeant } from './match.ts';

let service: Service;
let steer: RemoteSteering;

before(async () => {
  service = await startService();
  steer = steerService(service.url);
});
beforeEach(() => steer.reset());
after(() => service.close());

const get = (path: string) => fetch(`${service.url}/api/${path}`);

test('only the wanted calls are answered otherwise, and only as often as said', async () => {
  await steer.answer(
    { path: '/appInfo/version', query: { AppVersion: '1.2.3' } },
    500,
    { Message: 'Out' },
    2,
  );

  const paths = [
    'features',
    'appInfo/version?AppVersion=1.0.0',
    ...Array(3).fill('appInfo/version?AppVersion=1.2.3'),
  ];
  const statuses = [];
  for (const path of paths) statuses.push((await get(path)).status);
  assert.deepEqual(statuses, [200, 200, 500, 500, 200]);
});

const PATH = 'messaging/north.1/messageThreads/7/messages';

for (const [pattern, isMatch] of [
  [PATH, true],
  [`/${PATH.toUpperCase()}`, true],
  ['messaging/*/messageThreads/*/messages', true],
  ['messaging/*', true],
  ['messaging/*/messageThreads*', true],
  ['messaging/*/messages', false],
  ['messaging/north-1/*', false],
  ['messaging', false],
] as const) {
  test(`"${pattern}" ${isMatch ? 'means' : 'leaves out'} a call that has keys in its path`, () => {
    const call = { method: 'GET', path: PATH, query: {}, headers: {} } as RecordedCall;
    assert.equal(isMeant({ path: pattern }, call), isMatch);
  });
}

test('errors come as the service would send them', async () => {
  const modelState = { ModelState: { StartDate: ['The date is missing.', ''] } };
  await steer.answer({}, 400, modelState);
  await steer.answer({}, 404, '<h1>Not Found</h1>');

  assert.deepEqual(await (await get('features')).json(), modelState);
  const page = await get('features');
  assert.deepEqual(
    [page.status, page.headers.get('content-type'), await page.text()],
    [404, 'text/html; charset=utf-8', '<h1>Not Found</h1>'],
  );
});

test('a dropped, a silent and a cut-off service give no answer', async () => {
  await steer.drop({ path: 'features' });
  await assert.rejects(get('features'), TypeError);

  await steer.silence({ path: 'features' });
  const impatient = fetch(`${service.url}/api/features`, { signal: AbortSignal.timeout(100) });
  await assert.rejects(impatient, { name: 'TimeoutError' });

  await steer.cutOff();
  await assert.rejects(get('features'), TypeError);
  await steer.answerNormally();
  assert.equal((await get('features')).status, 200);
});

test('an answer that comes late says what was true when it was asked for', async () => {
  await steer.setSwitch(517, false);
  await steer.hold({ path: 'features' });
  const late = get('features');
  while ((await steer.calls({ path: 'features' })).length === 0);
  await steer.setSwitch(517, true);
  const early = await isSwitchOn(get('features'), 517);
  await steer.release();

  assert.deepEqual([early, await isSwitchOn(late, 517)], [true, false]);
});

test('the second of two answers can overtake the first', async () => {
  await steer.swap({ path: 'appinfo/ping' });
  const order: number[] = [];
  const first = get('appinfo/ping?call=1').then(() => order.push(1));
  while ((await steer.calls({ path: 'appinfo/ping' })).length === 0);
  await Promise.all([first, get('appinfo/ping?call=2').then(() => order.push(2))]);
  assert.deepEqual(order, [2, 1]);
});

test('a change whose answer fails is made all the same: at once, or long after it', async () => {
  const grace = await createBrowser(service.url).signIn('grace.holm@example.org');
  const answerTo = (path: string, MobilePIN: string) =>
    ask(service.url, grace, path, { body: { MobilePIN } });
  const isPin = async (pin: string) => (await answerTo('user/pin/authenticate', pin)).json();

  await steer.lose({ path: 'user/pin' });
  assert.equal((await answerTo('user/pin', '7351')).status, 504);
  assert.equal(await isPin('7351'), true);

  await steer.lose({ path: 'user/pin' }, 1, { status: 500, isLate: true });
  assert.equal((await answerTo('user/pin', '9999')).status, 500);
  assert.equal(await isPin('9999'), false);
  await steer.release();
  assert.equal(await isPin('9999'), true);
});

test('the list of calls tells what was sent, but no token', async () => {
  await fetch(`${service.url}/api/user/pin?a=b`, {
    method: 'POST',
    headers: {
      Authorization: 'Bearer long-secret-token-12345678',
      'Content-Type': 'application/json',
    },
    body: '{"MobilePIN":"1234"}',
  });

  const [call] = await steer.calls({ method: 'post', path: 'user/*', body: { MobilePIN: '1234' } });
  assert.deepEqual([call?.path, call?.query, call?.status], ['user/pin', { a: 'b' }, 401]);
  assert.equal(call?.headers.authorization, 'Bearer …12345678');
});

test('a wrong request to the steering says what is wrong', async () => {
  await assert.rejects(steer.changeCompany('Nowhere', {}), /There is no Nowhere/);
});

async function isSwitchOn(answer: Promise<Response>, key: number) {
  const switches = (await (await answer).json()) as { FeatureKey: number; IsEnabled: boolean }[];
  return switches.find(({ FeatureKey }) => FeatureKey === key)?.IsEnabled;
}
