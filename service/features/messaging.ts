import {
  type CompanyQuestion,
  type Endpoint,
  type Endpoints,
  inCompany,
} from '../calls/endpoint.ts';
import { messageBookOf } from '../messages/firstThreads.ts';
import type { MessageBook, NewMessage, Person, Place, Thread } from '../messages/messageBook.ts';
import { addThread, ScanStatus, stamp } from '../messages/messageBook.ts';
import { mayWrite, messageRecord, threadRecord } from '../messages/messageRecords.ts';
import { post, read } from '../messages/posting.ts';
import { Refusal } from '../web/answer.ts';

const PAGE_SIZE = 20;

type MessagingQuestion = CompanyQuestion & { book: MessageBook; own: Person };
type ThreadQuestion = MessagingQuestion & { thread: Thread; place: Place };

/** The address names the company as well. */
export const inMessaging = (answer: (question: MessagingQuestion) => unknown): Endpoint =>
  inCompany((question) => {
    const { account, company, world, pathKeys } = question;
    const book = messageBookOf(world, company);
    const own = book?.people.find(({ userKey }) => userKey === account.userKey);
    if (!book || !own || pathKeys[0] !== company.companyKey) throw new Refusal(403);
    return answer({ ...question, book, own });
  });

const inThread = (answer: (question: ThreadQuestion) => unknown): Endpoint =>
  inMessaging((question) => {
    const { book, own, pathKey } = question;
    const thread = book.threads.find(({ threadKey }) => String(threadKey) === pathKey);
    const place = thread?.places.get(own.userKey);
    if (!thread || !place) throw new Refusal(404, { Message: 'There is no such thread.' });
    return answer({ ...question, thread, place });
  });

export const messaging: Endpoints = {
  'GET messaging/*/messageThreads': inMessaging(threadRecords),
  'GET messaging/*/messageThreads/page': inMessaging((question) => {
    const threads = threadRecords(question);
    const end = Number(question.query('pageNumber')) * PAGE_SIZE;
    return { MessageThreads: threads.slice(end - PAGE_SIZE, end), Count: threads.length };
  }),
  'POST messaging/*/messages/create': inMessaging((question) => {
    const { book, own, body, optionalBody, world, isMasked } = question;
    const users = named(book.people, ({ userKey }) => userKey, body('Users'));
    const groups = named(book.groups, ({ key }) => key, body('Groups'));
    const tags = named(book.tags, ({ tagKey }) => tagKey, body('StaffTagKeys'));
    if (users.length + groups.length + tags.length === 0) {
      throw new Refusal(400, { Message: 'A message needs recipients.' });
    }
    const message = newMessage(question);
    const thread = addThread(
      book,
      {
        users: [own, ...users.filter((one) => one !== own)],
        groups,
        tags,
        subject: optionalBody('Subject'),
      },
      world.clock.now(),
    );
    post(question, thread, message);
    return threadRecord(thread, thread.places.get(own.userKey) as Place, isMasked);
  }),
  'POST messaging/*/messageThreads/*/archive': inThread(({ thread, ...question }) => {
    const [record] = archive(question, [thread], question.body('ArchiveThread'));
    return record;
  }),
  'POST messaging/*/messageThreads/archiveBulk': inMessaging((question) => {
    const keys = question.body<number[]>('MessageThreadKeys');
    const threads = ownThreads(question).filter(({ thread }) => keys.includes(thread.threadKey));
    return archive(
      question,
      threads.map(({ thread }) => thread),
      question.body('ArchiveThreads'),
    );
  }),

  'GET messaging/*/messageThreads/*/messages': inThread((question) => {
    const { thread, place, isMasked, optionalQuery } = question;
    // Nobody has read what they were not shown.
    if (!isMasked) read(question, thread, place);
    const after = optionalQuery('dateModifiedAfterUtc') ?? '';
    return thread.messages
      .filter(({ modifiedUtc }) => modifiedUtc > after)
      .map((message) => messageRecord(message, isMasked));
  }),
  'POST messaging/*/messageThreads/*/messages': inThread((question) => {
    const { thread, place } = question;
    if (!mayWrite(thread, place)) throw new Refusal(403, { Message: 'Nobody can answer here.' });
    post(question, thread, newMessage(question));
  }),
  'GET messaging/*/messageThreads/*/readReceipts': inThread(({ thread }) =>
    [...thread.places.values()].flatMap(({ person: { userKey }, read: last }) =>
      last ? [{ UserKey: userKey, MessageKey: last.messageKey, DateReadUtc: last.dateUtc }] : [],
    ),
  ),
};

const ownThreads = ({ book, own }: MessagingQuestion) =>
  book.threads.flatMap((thread) => {
    const place = thread.places.get(own.userKey);
    return place ? [{ thread, place }] : [];
  });

/** The latest message first. */
function threadRecords(question: MessagingQuestion) {
  const after = question.optionalQuery('dateModifiedAfterUtc') ?? '';
  const sentAt = ({ messages }: Thread) => messages.at(-1)?.createdUtc ?? '';
  return ownThreads(question)
    .filter(({ place }) => place.modifiedUtc > after)
    .sort((one, other) => (sentAt(one.thread) < sentAt(other.thread) ? 1 : -1))
    .map(({ thread, place }) => threadRecord(thread, place, question.isMasked));
}

function archive(question: MessagingQuestion, threads: Thread[], isArchived: boolean) {
  const { book, own, world, isMasked } = question;
  return threads.map((thread) => {
    const place = thread.places.get(own.userKey) as Place;
    Object.assign(place, { isArchived, modifiedUtc: stamp(book, world.clock.now()) });
    return threadRecord(thread, place, isMasked);
  });
}

function named<Item>(items: Item[], keyOf: (item: Item) => unknown, keys: unknown[]): Item[] {
  const found = items.filter((item) => keys.includes(keyOf(item)));
  if (found.length < keys.length) throw new Refusal(400, { Message: 'There is no such contact.' });
  return found;
}

function newMessage({ own, body, optionalBody, company, world }: MessagingQuestion): NewMessage {
  const content = body('Content');
  if (!content.trim()) throw new Refusal(400, { Message: 'The message is empty.' });
  const key = optionalBody('UploadedAttachmentKey');
  if (!key) return { author: own, content };
  const file = world.files.get(key);
  if (file?.companyKey !== company.companyKey) throw new Refusal(400, 'There is no such file.');
  return { author: own, content, file: { key, name: file.name, scan: ScanStatus.pending } };
}
