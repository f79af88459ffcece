import { ContactType } from 'app/foundation/sharedTypes';
import type { MessageThreadDto } from './records';
import {
  convertMessageThreadDtoToCamelCase,
  getMessageThreadTitle,
  readMessageThreadKey,
  sortedMessageThreads,
} from './threads';

const user = (name: string) => ({ Key: name.toLowerCase(), Name: name });
const [ADA, BEN, CARA] = [user('Ada'), user('Ben'), user('Cara')];
const thread = (fields: Partial<MessageThreadDto>) =>
  convertMessageThreadDtoToCamelCase({ MessageThreadKey: 7, ...fields });

test.each([
  ['its subject', { Subject: 'Bed 4', UserRecipients: [ADA, BEN] }, 'Bed 4'],
  ['the other of two', { Subject: '', UserRecipients: [ADA, BEN] }, 'Ben'],
  ['nobody of three', { UserRecipients: [ADA, BEN, CARA] }, 'Messages'],
  ['nobody of two and a gap', { UserRecipients: [ADA, BEN, null] }, 'Messages'],
  ['nobody beside a group', { UserRecipients: [ADA, BEN], GroupRecipients: [CARA] }, 'Messages'],
  ['nobody without a name', { UserRecipients: [ADA, { ...BEN, Name: '' }] }, 'Messages'],
])('a thread is called after %s', (_, fields, title) => {
  expect(getMessageThreadTitle(thread(fields), ADA.Key)).toBe(title);
});

test('members of every kind have a key, a name and their kind', () => {
  const { userRecipients, staffTagRecipients } = thread({
    UserRecipients: [ADA],
    StaffTagRecipients: [{ TagKey: 12, Name: 'ICU' }],
  });
  expect([...userRecipients, ...staffTagRecipients]).toEqual([
    { key: 'ada', name: 'Ada', contactType: ContactType.User },
    { key: '12', tagKey: 12, name: 'ICU', contactType: ContactType.Tag },
  ]);
});

test('the latest message is first, and of equals the older thread', () => {
  const dates = ['2027-03-01T10:00:00Z', '2027-03-02T10:00:00Z', null, '2027-03-01T10:00:00'];
  const threads = dates.map((DateLastMessageSentUtc, index) =>
    thread({ MessageThreadKey: index + 1, DateLastMessageSentUtc }),
  );
  const byKey = Object.fromEntries(threads.map((one) => [one.messageThreadKey, one]));
  expect(sortedMessageThreads(byKey).map((one) => one.messageThreadKey)).toEqual([2, 1, 4, 3]);
});

test.each([
  ['12', 12],
  [12, 12],
  ['constructor', undefined],
  ['12/archive', undefined],
  ['-1', undefined],
  [undefined, undefined],
])('%j of a link names the thread %j', (value, key) => {
  expect(readMessageThreadKey(value)).toBe(key);
});
