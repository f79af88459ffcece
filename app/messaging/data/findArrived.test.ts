import { findArrived, type SentMessage } from './findArrived';

const message = (MessageKey: number, Content: string, author = 'own', file?: string) => ({
  MessageKey,
  Content,
  DateCreatedUtc: '',
  CreatedBy: { Key: author, Name: '' },
  UploadedAttachmentKey: file,
});
const earlier = message(3, 'ok');

test.each<[string, ReturnType<typeof message>[], boolean | undefined, Partial<SentMessage>]>([
  ['nothing new', [earlier], false, {}],
  ['its text', [earlier, message(4, 'ok ')], true, {}],
  ['the same text of a colleague', [message(4, 'ok', 'ada')], false, {}],
  ['another text of the same person', [message(4, '<p>ok</p>')], undefined, {}],
  ['only the one before it, with the same text', [message(4, 'ok')], false, { twinsBefore: 1 }],
  ['both of them', [message(4, 'ok'), message(5, 'ok')], true, { twinsBefore: 1 }],
  [
    'its file',
    [message(4, '[a.pdf]', 'own', 'k')],
    true,
    { attachment: { name: 'a.pdf', uploadedAttachmentKey: 'k' } },
  ],
  [
    'anything, where the conversation was not known',
    [earlier],
    undefined,
    { lastMessageKey: undefined },
  ],
])('a message that was sent, and %s', (_, messages, found, change) => {
  const sent = { userKey: 'own', content: 'ok', lastMessageKey: 3, ...change };
  expect(findArrived(sent, messages)).toBe(found);
});
