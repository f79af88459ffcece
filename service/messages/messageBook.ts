import type { Rota } from '../hospital/hospital.ts';

/** Whom one can write to: also colleagues who can't sign in. */
export type Person = { userKey: string; name: string; canSignIn: boolean };

/** Several people under one name. */
export type Group = { key: string; name: string; members: Person[] };
export type Tag = { tagKey: number; name: string; category: string; members: Person[] };

export const ScanStatus = { pending: 0, promoted: 1, quarantine: 2 } as const;
type ScanStatus = (typeof ScanStatus)[keyof typeof ScanStatus];

export type Message = {
  messageKey: number;
  author: Person;
  content: string;
  createdUtc: string;
  modifiedUtc: string;
  file?: { key: string; name: string; scan: ScanStatus };
};

/** What a thread is to one of its members. */
export type Place = {
  person: Person;
  isArchived: boolean;
  modifiedUtc: string;
  read?: { messageKey: number; dateUtc: string };
};

export type Thread = {
  threadKey: number;
  subject?: string;
  users: Person[];
  groups: Group[];
  tags: Tag[];
  /** All that it reaches, by user key. */
  places: Map<string, Place>;
  messages: Message[];
  /** False: only whoever began it may write. */
  canReply: boolean;
};

export type MessageBook = {
  people: Person[];
  groups: Group[];
  tags: Tag[];
  threads: Thread[];
  lastKey: number;
  lastStamp: number;
};

const books = new WeakMap<Rota, MessageBook>();

export function knownBook(rota: Rota, create: () => MessageBook): MessageBook {
  const book = books.get(rota) ?? create();
  books.set(rota, book);
  return book;
}

/** Each is later than the one before: whoever asks for what came after it misses nothing. */
export function stamp(book: MessageBook, now: Date): string {
  book.lastStamp = Math.max(now.getTime(), book.lastStamp + 1);
  return new Date(book.lastStamp).toISOString();
}

const nextKey = (book: MessageBook) => {
  book.lastKey += 1;
  return book.lastKey;
};

type NewThread = Pick<Thread, 'users'> &
  Partial<Pick<Thread, 'subject' | 'groups' | 'tags' | 'canReply'>>;

/** Whoever begins it is the first of its users. */
export function addThread(book: MessageBook, thread: NewThread, now: Date): Thread {
  const { users, groups = [], tags = [] } = thread;
  const reached = [...users, ...[...groups, ...tags].flatMap(({ members }) => members)];
  const modifiedUtc = stamp(book, now);
  const added: Thread = {
    canReply: true,
    ...thread,
    threadKey: nextKey(book),
    groups,
    tags,
    places: new Map(
      reached.map((person) => [person.userKey, { person, isArchived: false, modifiedUtc }]),
    ),
    messages: [],
  };
  book.threads.push(added);
  return added;
}

export type NewMessage = Pick<Message, 'author' | 'content' | 'file'>;

export function addMessage(
  book: MessageBook,
  thread: Thread,
  message: NewMessage,
  now: Date,
): Message {
  const createdUtc = stamp(book, now);
  const added = { ...message, messageKey: nextKey(book), createdUtc, modifiedUtc: createdUtc };
  thread.messages.push(added);
  for (const place of thread.places.values()) {
    place.modifiedUtc = createdUtc;
    // Colleagues who can't sign in have nothing else to do.
    if (!place.person.canSignIn) place.read = { messageKey: added.messageKey, dateUtc: createdUtc };
  }
  return added;
}

export const unreadIn = ({ messages }: Thread, { person, read }: Place) =>
  messages.filter(
    ({ author, messageKey }) => author !== person && messageKey > (read?.messageKey ?? 0),
  ).length;

/** Gives how many messages were new. */
export function readThread(book: MessageBook, thread: Thread, place: Place, now: Date): number {
  const last = thread.messages.at(-1);
  if (!last || place.read?.messageKey === last.messageKey) return 0;
  const unread = unreadIn(thread, place);
  const dateUtc = stamp(book, now);
  place.read = { messageKey: last.messageKey, dateUtc };
  place.modifiedUtc = dateUtc;
  return unread;
}
