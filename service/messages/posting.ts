import {
  addMessage,
  type Message,
  type NewMessage,
  type Place,
  readThread,
  ScanStatus,
  stamp,
  type Thread,
} from './messageBook.ts';
import { type Shelf, tellMessage, tellReceipt, tellScan } from './telling.ts';

const SCAN_MS = 2000;

/** Writes into a thread, and tells everybody whom it reaches. */
export function post(shelf: Shelf, thread: Thread, message: NewMessage): Message {
  const { world, book } = shelf;
  const added = addMessage(book, thread, message, world.clock.now());
  for (const { person } of thread.places.values()) {
    if (person !== message.author) count(shelf, person.userKey, 1);
  }
  if (added.file?.scan === ScanStatus.pending) {
    const { file } = added;
    const result = /virus/i.test(file.name) ? ScanStatus.quarantine : ScanStatus.promoted;
    setTimeout(() => endScan(shelf, thread, added, result), SCAN_MS).unref();
  }
  tellMessage(shelf, thread, added);
  return added;
}

export function endScan(
  shelf: Shelf,
  thread: Thread,
  message: Message,
  result: NonNullable<Message['file']>['scan'],
) {
  if (!message.file) return;
  message.file.scan = result;
  message.modifiedUtc = stamp(shelf.book, shelf.world.clock.now());
  tellScan(shelf, thread, message.file.key);
}

export function read(shelf: Shelf, thread: Thread, place: Place) {
  const { world, company, book } = shelf;
  const { userKey } = place.person;
  if (world.hubManners.isTalkative) {
    world.hub.tellAll('BadgeCountsChanged', company.companyKey, userKey);
  }
  const before = place.read;
  const unread = readThread(book, thread, place, world.clock.now());
  if (place.read === before) return;
  count(shelf, userKey, -unread);
  tellReceipt(shelf, thread);
}

/** On the badge. */
function count({ world, company }: Shelf, userKey: string, change: number) {
  const membership = world.hospital.accounts
    .find((one) => one.userKey === userKey)
    ?.memberships.find(({ companyKey }) => companyKey === company.companyKey);
  if (membership) membership.unreadMessages = Math.max(0, membership.unreadMessages + change);
}
