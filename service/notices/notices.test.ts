import assert from 'node:assert/strict';
import { test } from 'node:test';
import { NORTHFIELD, serveNorthfield } from '../testing/northfield.ts';
import { NoticeType } from './noticeBook.ts';

const HOSPITAL = 'Northfield General Hospital';
const OWEN = 'owen.pratt@example.org';
const SAMUEL = 'samuel.whitlock@example.org';

type Item = { notificationCenterItemKey: number; title: string; requestKey?: string };
type List = { items: Item[]; count: number };

const service = serveNorthfield();

async function call<Answer>(email: string, path: string, body?: object): Promise<Answer> {
  const answer = await service.ask(email, path, { body });
  const text = await answer.text();
  return { status: answer.status, ...(text ? JSON.parse(text) : {}) } as Answer;
}

const list = (email: string, page = 1, filter = 2) =>
  call<List>(email, `notification/list?ArchivedFilter=${filter}&PageNumber=${page}`);

async function unread(email: string): Promise<number> {
  const { badgeCounts } = await call<{
    badgeCounts: Record<string, { unreadNotificationCenterItems: number }>;
  }>(email, 'badgeCounts');
  return badgeCounts[NORTHFIELD]?.unreadNotificationCenterItems ?? 0;
}

test('approvers are told what waits, and the sender what was decided, each once', async () => {
  const before = { owen: await unread(OWEN), samuel: await unread(SAMUEL) };
  const RequestKey = service.steer.addRequest(HOSPITAL, { email: OWEN, date: '2027-03-18' });
  assert.equal(await unread(SAMUEL), before.samuel + 1);
  assert.equal(await unread(OWEN), before.owen);

  await call(SAMUEL, 'request/approve', { RequestKey });
  const [notice] = (await list(OWEN)).items;
  assert.partialDeepStrictEqual(notice, {
    notificationCenterItemType: NoticeType.requestApproved,
    subtitle: 'Vacation on Thu, Mar 18',
    requestKey: RequestKey,
  });
  assert.equal(await unread(OWEN), before.owen + 1);

  const NotificationCenterItemKey = notice?.notificationCenterItemKey;
  const read = { CompanyKey: NORTHFIELD, NotificationCenterItemKey };
  await call(OWEN, 'notification/read', read);
  await call(OWEN, 'notification/read', read);
  assert.equal(await unread(OWEN), before.owen);
  const path = `notification?NotificationCenterItemKey=${NotificationCenterItemKey}`;
  assert.equal((await call<{ status: number }>(SAMUEL, path)).status, 404);
});

test('a page holds those before it, and archived notices are in the other list', async () => {
  for (let number = 1; number <= 30; number++) {
    service.steer.addNotice(OWEN, HOSPITAL, { type: 50, title: `Notice ${number}` });
  }
  const first = await list(OWEN);
  assert.equal(first.items.length, 20);
  const second = await list(OWEN, 2);
  assert.equal(second.items.length, second.count);
  assert.deepEqual(second.items.slice(0, 20), first.items);

  const NotificationCenterItemKeys = first.items.map((item) => item.notificationCenterItemKey);
  const body = { CompanyKey: NORTHFIELD, NotificationCenterItemKeys, IsArchived: true };
  await call(OWEN, 'notification/archiveBulk', body);
  assert.equal((await list(OWEN)).count, second.count - 20);
  assert.equal((await list(OWEN, 1, 1)).count, 20);
});

test('a phone gets the notices of whoever registered it last, until it is given up', async () => {
  const device = { DeviceIdentifier: 'phone', ApplicationIdentifier: 'app', Platform: 1 };
  const older = { ...device, PushToken: 'token', OSVersion: '16' };
  const newer = {
    ...{ deviceIdentifier: 'phone', pushToken: 'token', apnsPushToken: '' },
    ...{ osVersion: '16', applicationIdentifier: 'app' },
  };
  const owners = () => [OWEN, SAMUEL].filter((email) => service.steer.devices(email).length);
  await call(OWEN, 'device', older);
  await call(SAMUEL, 'device', older);
  assert.deepEqual(owners(), [SAMUEL]);

  await call(OWEN, 'PushNotification/Subscribe', newer);
  assert.deepEqual(owners(), [OWEN, SAMUEL]);
  await call(OWEN, 'PushNotification/Unsubscribe', { deviceIdentifier: 'phone' });
  assert.deepEqual(owners(), [SAMUEL]);
});
