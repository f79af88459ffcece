import type { MessageDto, ReadReceiptDto } from '../state';
import {
  describePlace,
  findFirstNewMessage,
  findReceiptOfOther,
  nameReader,
  toChatRows,
} from './conversationRules';

const message = (MessageKey: number, author: string, time = '10:00:00.000'): MessageDto => ({
  MessageKey,
  Content: 'Hi',
  DateCreatedUtc: `2027-03-01T${time}`,
  CreatedBy: { Key: author, Name: author },
});
const receipt = (UserKey: string, MessageKey: number): ReadReceiptDto => ({
  UserKey,
  MessageKey,
  DateReadUtc: '2027-03-01T11:00:00',
});

test.each([
  { of: 'the first message', previous: undefined, hasTime: true, isFirstOfSender: true },
  {
    of: 'one just before five minutes are over',
    previous: message(1, 'ada', '09:55:00.001'),
    hasTime: false,
    isFirstOfSender: false,
  },
  {
    of: 'one after five minutes',
    previous: message(1, 'own', '09:55:00.000'),
    hasTime: true,
    isFirstOfSender: true,
  },
])('time and sender of $of', ({ previous, hasTime, isFirstOfSender }) => {
  const marks = { userKey: 'own', firstNewKey: undefined, receiptOfOther: undefined };
  expect(describePlace(message(2, 'ada'), previous, marks)).toMatchObject({
    hasTime,
    isFirstOfSender,
  });
});

test('a new message changes its own row and the one above, which is the last no more', () => {
  const [first, second, third] = [message(1, 'ada'), message(2, 'own'), message(3, 'ada')];
  const before = toChatRows([first, second], []);
  const after = toChatRows([first, second, third], before);
  expect(after[0]).toBe(before[0]);
  expect(after.slice(1)).toEqual([
    { message: second, previous: first, isLast: false },
    { message: third, previous: second, isLast: true },
  ]);
});

const ADA = receipt('ada', 2);
const members = (count: number) => Array.from({ length: count }, () => ({}) as never);

test.each([
  { users: 2, groups: 0, tags: 0, told: ADA },
  { users: 2, groups: 1, tags: 0, told: ADA },
  { users: 2, groups: 0, tags: 1, told: undefined },
  { users: 1, groups: 0, tags: 0, told: undefined },
  { users: 0, groups: 0, tags: 0, told: ADA },
  { users: 3, groups: 0, tags: 0, told: ADA },
  { users: 3, groups: 1, tags: 0, told: undefined },
])('who has read is told among $users people, $groups groups, $tags tags: $told', (row) => {
  const thread = {
    userRecipients: members(row.users),
    groupRecipients: members(row.groups),
    staffTagRecipients: members(row.tags),
  };
  const receipts = [receipt('own', 3), ADA, receipt('leo', 3)];
  expect(findReceiptOfOther(thread, receipts, 'own')).toBe(row.told);
  expect(findReceiptOfOther(thread, [receipt('own', 3)], 'own')).toBeUndefined();
});

test.each([
  { among: 'two people', users: ['own', 'ada'], groups: 0, is: undefined },
  { among: 'three people', users: ['own', 'leo', 'ada'], groups: 0, is: 'Name of ada' },
  { among: 'a group', users: ['own', 'leo'], groups: 1, is: 'one of them' },
])('among $among, who has read is called $is', ({ users, groups, is }) => {
  const userRecipients = users.map((key) => ({ key, name: `Name of ${key}` }) as never);
  expect(nameReader({ userRecipients, groupRecipients: members(groups) }, ADA)).toBe(is);
});

test('only the message that the other one read last says so, if it is one’s own', () => {
  const marks = { userKey: 'own', firstNewKey: undefined, receiptOfOther: ADA };
  const readAt = (key: number, author: string) =>
    describePlace(message(key, author), undefined, marks).readAtUtc;
  expect([readAt(1, 'own'), readAt(2, 'own'), readAt(2, 'ada')]).toEqual([
    ...[undefined, ADA.DateReadUtc, undefined],
  ]);
});

test.each([
  ['the first of somebody else after it', 2, 4],
  ['none after the newest', 4, undefined],
  ['none if it is gone', 9, undefined],
  ['none if nothing was read', undefined, undefined],
])('new is %s', (_case, lastRead, firstNew) => {
  const messages = [message(1, 'ada'), message(2, 'ada'), message(3, 'own'), message(4, 'ada')];
  const receipts = [receipt('ada', 1), ...(lastRead ? [receipt('own', lastRead)] : [])];
  expect(findFirstNewMessage(messages, receipts, 'own')).toBe(firstNew);
});
