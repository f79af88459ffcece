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

test.each<[string, Partial<MessageThread>, MessageThread['messageThreadKey'] | false | undefined]>([
  ['its own thread', {}, 4],
  ['the beginning of its text', { previewText: 'Is bed...' }, 4],
  ['a thread of other people', { userRecipients: [] }, false],
  ['another subject', { subject: 'Bed 4' }, false],
  ["a colleague's thread with the same people", { previewText: 'Hi' }, undefined],
  ['the same text from a colleague', { hasUnreadMessages: true }, undefined],
  ['a hidden text', { previewText: '******' }, undefined],
])('a new message and %s', (_, difference, key) => {
  const found = findCreated(message, [{ ...thread, ...difference }]);
  expect(found ? found.messageThreadKey : found).toBe(key);
});
