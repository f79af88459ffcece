import { messageBookOf } from '../messages/firstThreads.ts';
import { addThread, type Message, type Place, type Thread } from '../messages/messageBook.ts';
import { messageRecord, threadRecord } from '../messages/messageRecords.ts';
import { endScan, post, read } from '../messages/posting.ts';
import type { World } from '../world/world.ts';
import { type Finder, found } from './finder.ts';

type NewMessage = {
  /** Of a thread that is there; else one begins. */
  threadKey?: number;
  /** By e-mail address or name. */
  to?: string[];
  subject?: string;
  /** Several are sent one after the other. */
  content: string | string[];
};

/** What colleagues write to each other while the app runs. People go by e-mail address or name. */
export function createMessageSteering({ account, company }: Finder, world: World) {
  function shelfOf(companyName: string) {
    const named = company(companyName);
    return { world, company: named, book: found(messageBookOf(world, named), companyName) };
  }
  function personIn({ book }: ReturnType<typeof shelfOf>, name: string) {
    const key = name.includes('@') ? account(name).userKey : undefined;
    const isMeant = (one: { userKey: string; name: string }) =>
      key ? one.userKey === key : one.name === name;
    return found(book.people.find(isMeant), name);
  }
  function threadIn({ book }: ReturnType<typeof shelfOf>, key: number): Thread {
    return found(
      book.threads.find(({ threadKey }) => threadKey === key),
      `thread ${key}`,
    );
  }

  return {
    /** Gives the key of the thread. */
    addMessage(from: string, companyName: string, message: NewMessage): number {
      const shelf = shelfOf(companyName);
      const author = personIn(shelf, from);
      const { threadKey, to = [], subject, content } = message;
      const thread =
        threadKey === undefined
          ? addThread(
              shelf.book,
              {
                users: [...new Set([author, ...to.map((name) => personIn(shelf, name))])],
                subject,
              },
              world.clock.now(),
            )
          : threadIn(shelf, threadKey);
      for (const text of [content].flat()) post(shelf, thread, { author, content: text });
      return thread.threadKey;
    },
    /** Somebody has opened it. */
    readMessages(name: string, companyName: string, threadKey: number) {
      const shelf = shelfOf(companyName);
      const thread = threadIn(shelf, threadKey);
      read(shelf, thread, placeIn(thread, personIn(shelf, name).userKey));
    },
    /** Whether others than whoever began it may write there. */
    allowReplies(companyName: string, threadKey: number, canReply: boolean) {
      threadIn(shelfOf(companyName), threadKey).canReply = canReply;
    },
    /** 0 looks through a file still, 1 lets it be downloaded, 2 locks it away. */
    changeScan(companyName: string, threadKey: number, status: 0 | 1 | 2) {
      const shelf = shelfOf(companyName);
      const thread = threadIn(shelf, threadKey);
      const message = thread.messages.findLast(({ file }) => file);
      endScan(shelf, thread, found(message, `file in ${threadKey}`) as Message, status);
    },
    /** As the person sees them, the latest last. */
    messageThreads(email: string, companyName: string) {
      const shelf = shelfOf(companyName);
      const { userKey } = personIn(shelf, email);
      return shelf.book.threads
        .filter(({ places }) => places.has(userKey))
        .map((thread) => ({
          ...threadRecord(thread, placeIn(thread, userKey), false),
          messages: thread.messages.map((message) => messageRecord(message, false)),
        }));
    },
    /** What the person's phones were sent. */
    pushes: (email: string) => world.pushes.sentTo(account(email).userKey),
  };
}

const placeIn = ({ places, threadKey }: Thread, userKey: string): Place =>
  found(places.get(userKey), `${userKey} in thread ${threadKey}`);
