import assert from 'node:assert/strict';
import { test } from 'node:test';
import { keyOf } from '../hospital/keys.ts';
import { NORTHFIELD, serveNorthfield } from '../testing/northfield.ts';

const HOSPITAL = 'Northfield General Hospital';
const MAYA = 'maya.brooks@example.org';
const OWEN = 'owen.pratt@example.org';

type Thread = {
  MessageThreadKey: number;
  Subject: string | null;
  PreviewText: string;
  HasUnreadMessages: boolean;
  IsArchived: boolean;
  DateModifiedUtc: string;
};
type Message = { MessageKey: number; Content: string };

const service = serveNorthfield();

const call = <Answer>(email: string, path: string, body?: object, headers = {}) =>
  service.call<Answer>(email, `messaging/${NORTHFIELD}/${path}`, body, headers);

const threads = (email: string, query = '') => call<Thread[]>(email, `messageThreads${query}`);
const newest = async (email: string) => (await threads(email))[0] as Thread;

test('what one writes the other reads, and the first sees that it was read', async () => {
  const { MessageThreadKey: key } = await call<Thread>(MAYA, 'messages/create', {
    ...{ Users: [keyOf('account', 2)], Groups: [], StaffTagKeys: [] },
    ...{ Subject: 'Bed 9', Content: 'Free?', SendAsEmail: false },
  });
  assert.partialDeepStrictEqual(await newest(OWEN), { Subject: 'Bed 9', HasUnreadMessages: true });

  await call(OWEN, `messageThreads/${key}/messages`, { Content: 'From 7.' });
  const messages = await call<Message[]>(OWEN, `messageThreads/${key}/messages`);
  assert.deepEqual(
    messages.map(({ Content }) => Content),
    ['Free?', 'From 7.'],
  );
  assert.partialDeepStrictEqual(await newest(OWEN), { HasUnreadMessages: false });

  const receipts = await call<object[]>(MAYA, `messageThreads/${key}/readReceipts`);
  const last = { UserKey: keyOf('account', 2), MessageKey: messages[1]?.MessageKey };
  assert.ok(
    receipts.some((one) =>
      Object.entries(last).every(([name, value]) => (one as never)[name] === value),
    ),
  );
  const events = service.steer.pushes(OWEN).map(({ type, signalR }) => type ?? signalR?.event);
  assert.deepEqual(
    new Set(events),
    new Set(['MessageThreadChanged', 'MessageChanged', 'NEW_MESSAGE', 'ReadReceiptChanged']),
  );
});

test('a question for what has changed brings that alone, and a page no thread twice', async () => {
  const all = await threads(MAYA);
  const newestDate = all
    .map((one) => one.DateModifiedUtc)
    .sort()
    .at(-1);
  const since = `?dateModifiedAfterUtc=${newestDate}`;
  assert.deepEqual(await threads(MAYA, since), []);
  service.steer.addMessage('Ada Abbott', HOSPITAL, { to: [MAYA], content: 'Hi' });
  assert.equal((await threads(MAYA, since)).length, 1);

  const pages = await Promise.all(
    [1, 2].map((page) =>
      call<{ MessageThreads: Thread[]; Count: number }>(
        MAYA,
        `messageThreads/page?pageNumber=${page}`,
      ),
    ),
  );
  const keys = pages.flatMap((page) => page.MessageThreads.map((one) => one.MessageThreadKey));
  assert.equal(new Set(keys).size, pages[0]?.Count);
});

test('whoever may not see patient data reads nothing, and has read nothing', async () => {
  const hidden = { phiEnabled: 'false' };
  const thread = (await threads(MAYA)).find(({ Subject }) => Subject === 'Bed 4') as Thread;
  const path = `messageThreads/${thread.MessageThreadKey}/messages`;
  const masked = await call<Message[]>(MAYA, path, undefined, hidden);
  assert.ok(masked.every(({ Content }) => Content === '******'));
  const [first] = await call<Thread[]>(MAYA, 'messageThreads', undefined, hidden);
  assert.equal(first?.PreviewText, '******');
  assert.ok((await threads(MAYA)).find(({ Subject }) => Subject === 'Bed 4')?.HasUnreadMessages);
});

test('a thread is for its members, and an archive for whoever has put it there', async () => {
  const key = service.steer.addMessage(OWEN, HOSPITAL, { to: ['Ada Abbott'], content: 'Hi' });
  await assert.rejects(call(MAYA, `messageThreads/${key}/messages`), /404/);

  const { MessageThreadKey } = (await threads(OWEN)).find(
    ({ Subject }) => Subject === 'Bed 4',
  ) as Thread;
  const body = { MessageThreadKeys: [MessageThreadKey], ArchiveThreads: true };
  await call(OWEN, 'messageThreads/archiveBulk', body);
  for (const [email, isArchived] of [
    [OWEN, true],
    [MAYA, false],
  ] as const) {
    const thread = (await threads(email)).find((one) => one.MessageThreadKey === MessageThreadKey);
    assert.equal(thread?.IsArchived, isArchived);
  }
});
