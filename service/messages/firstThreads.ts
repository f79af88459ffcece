import type { Company } from '../hospital/companies.ts';
import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { World } from '../world/world.ts';
import {
  addMessage,
  addThread,
  type Group,
  knownBook,
  type MessageBook,
  type Person,
  readThread,
  type Tag,
  type Thread,
} from './messageBook.ts';

const HOUR_MS = 3_600_000;
const OLD_THREADS = 22;
const ARCHIVED = 2;
const UNREAD_AT_FIRST = 3;

/** The conversations of a company. Everybody who can sign in finds some at the start. */
export function messageBookOf(world: World, company: Company): MessageBook | undefined {
  const rota = world.hospital.rotas.get(company.companyKey);
  return rota && knownBook(rota, () => createBook(world, company, rota));
}

function createBook(world: World, { companyKey }: Company, rota: Rota): MessageBook {
  const accounts = world.hospital.accounts.filter(({ memberships }) =>
    memberships.some((one) => one.companyKey === companyKey),
  );
  const colleagues = rota.staff.filter(({ userKey }) => !userKey);
  const people: Person[] = [
    ...accounts.map((account) => ({
      ...named(account),
      userKey: account.userKey,
      canSignIn: true,
    })),
    ...colleagues.map((one) => ({ ...named(one), userKey: one.staffKey, canSignIn: false })),
  ];
  const every = (step: number, from = 0) => people.filter((_, index) => index % step === from);
  const groups: Group[] = [
    { key: keyOf('messageGroup', 1), name: 'Everybody', members: people },
    { key: keyOf('messageGroup', 2), name: 'Charge Nurses', members: every(3) },
  ];
  const tags: Tag[] = [
    { tagKey: 11, name: 'ICU', category: 'Ward', members: every(3) },
    { tagKey: 12, name: 'Emergency', category: 'Ward', members: every(3, 1) },
    { tagKey: 13, name: 'Operating Rooms', category: 'Ward', members: every(3, 2) },
    { tagKey: 21, name: 'Night Shift', category: 'Team', members: every(4) },
  ];
  const book: MessageBook = { people, groups, tags, threads: [], lastKey: 0, lastStamp: 0 };
  const now = world.clock.now().getTime();
  const hoursAgo = (hours: number) => new Date(now - hours * HOUR_MS);

  const [first, second] = people;
  if (!first || !second) return book;

  writeOldThreads(book, hoursAgo);

  const bed = addThread(book, { users: [second, first], subject: 'Bed 4' }, hoursAgo(5));
  const talk: [Person, string][] = [
    [second, 'Is bed 4 free from tonight?'],
    [first, 'From 7, once the room is done.'],
    [second, 'Thanks! Then we move Mr. Hale there.'],
    [second, 'His list is at https://example.org/lists?ward=icu&amp;bed=4'],
  ];
  for (const [index, [author, content]] of talk.entries()) {
    addMessage(book, bed, { author, content }, hoursAgo(4 - index / 2));
    if (index === 1) readBy(book, bed, first.userKey, hoursAgo(3));
  }

  const scheduler = people.find(({ name }) => name === 'Samuel Whitlock') ?? second;
  const news = addThread(
    book,
    { users: [scheduler], groups: groups.slice(0, 1), subject: 'Flu shots', canReply: false },
    hoursAgo(2),
  );
  const content = '<b>Flu shots</b> in the staff room:<br>every morning from 7 to 9.';
  addMessage(book, news, { author: scheduler, content }, hoursAgo(2));

  // Everybody has read all but what their count says.
  for (const { userKey, memberships } of accounts) {
    const unread = memberships.find((one) => one.companyKey === companyKey)?.unreadMessages ?? 0;
    if (unread < UNREAD_AT_FIRST) readBy(book, bed, userKey, hoursAgo(1));
    if (unread === 0) readBy(book, news, userKey, hoursAgo(1));
  }
  return book;
}

const named = ({ firstName, lastName }: { firstName: string; lastName: string }) => ({
  name: `${firstName} ${lastName}`,
});

function readBy(book: MessageBook, thread: Thread, userKey: string, when: Date) {
  const place = thread.places.get(userKey);
  if (place) readThread(book, thread, place, when);
}

/** Enough for a second page. The oldest are in the archive. */
function writeOldThreads(book: MessageBook, hoursAgo: (hours: number) => Date) {
  const colleagues = book.people.filter(({ canSignIn }) => !canSignIn).slice(0, OLD_THREADS);
  for (const [index, colleague] of colleagues.entries()) {
    const when = hoursAgo(24 * (colleagues.length - index));
    for (const person of book.people.filter(({ canSignIn }) => canSignIn)) {
      const thread = addThread(book, { users: [colleague, person] }, when);
      addMessage(book, thread, { author: colleague, content: 'Can we swap next week?' }, when);
      addMessage(book, thread, { author: person, content: 'I’ll look at it tonight.' }, when);
      const place = thread.places.get(person.userKey);
      if (!place) continue;
      readThread(book, thread, place, when);
      place.isArchived = index < ARCHIVED;
    }
  }
}
