import type { MessageThread } from '../state';
import { findCreated } from './findCreated';

const message = {
  userKeys: ['ada'],
  groupKeys: [],
  staffTagKeys: [11],
  content: 'Is bed 4\nfree?',
  sendAsEmail: false,
};
const thread = {
  messageThreadKey: 4,
  previewText: 'Is bed 4 free?',
  hasUnreadMessages: false,
  userRecipients: [{ key: 'own' }, { key: 'ada' }],
  groupRecipients: [],
  staffTagRecipients: [{ key: '11' }],
} as unknown as MessageThread;

test.each<
  [string, Partial<MessageThread>, { isByColleague?: boolean; isFound: boolean | undefined }]
>([
  ['its own thread', {}, { isFound: true }],
  ['the beginning of its text', { previewText: 'Is bed...' }, { isFound: true }],
  ['a thread of other people', { userRecipients: [] }, { isFound: false }],
  [
    'a thread with somebody who can’t be shown',
    { userRecipients: [{ key: 'unknown 0' } as never] },
    { isFound: undefined },
  ],
  ['another subject', { subject: 'Bed 4' }, { isFound: false }],
  ['its thread with an answer', { previewText: 'From 7' }, { isFound: true }],
  ['a hidden text', { previewText: '******' }, { isFound: true }],
  [
    "a colleague's thread with the same people",
    { previewText: 'Hi' },
    { isByColleague: true, isFound: false },
  ],
  [
    'the same text from a colleague',
    { hasUnreadMessages: true },
    { isByColleague: true, isFound: false },
  ],
])('a new message and %s', async (_, difference, { isByColleague, isFound }) => {
  const other = { ...thread, ...difference };
  const found = await findCreated(message, [other], async () => !isByColleague);
  expect(found).toBe(isFound ? other : isFound === false ? null : undefined);
});
