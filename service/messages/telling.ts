import type { Company } from '../hospital/companies.ts';
import type { PushData } from '../world/pushes.ts';
import type { World } from '../world/world.ts';
import type { Message, MessageBook, Thread } from './messageBook.ts';

export type Shelf = { world: World; company: Company; book: MessageBook };

type HubEvent = NonNullable<PushData['signalR']>;

/** Everybody in the thread who can sign in: their other phones want to know it too. */
function tell({ world, company }: Shelf, thread: Thread, signalR: HubEvent) {
  const { companyKey } = company;
  for (const { person } of thread.places.values()) {
    if (person.canSignIn) world.pushes.send(person.userKey, { companyKey, signalR });
  }
}

const inMessaging = ({ company }: Shelf, event: string, ...more: unknown[]): HubEvent => ({
  hub: 'messagingHub',
  event,
  payload: [company.companyKey, ...more],
});

export function tellMessage(shelf: Shelf, thread: Thread, { author }: Message) {
  const { companyKey } = shelf.company;
  const { threadKey } = thread;
  tell(shelf, thread, inMessaging(shelf, 'MessageThreadChanged'));
  tell(shelf, thread, inMessaging(shelf, 'MessageChanged', threadKey));
  for (const { person } of thread.places.values()) {
    if (person === author || !person.canSignIn) continue;
    const messageThreadKey = String(threadKey);
    shelf.world.pushes.send(person.userKey, { type: 'NEW_MESSAGE', companyKey, messageThreadKey });
  }
}

export const tellReceipt = (shelf: Shelf, thread: Thread) =>
  tell(shelf, thread, inMessaging(shelf, 'ReadReceiptChanged', thread.threadKey));

export const tellScan = (shelf: Shelf, thread: Thread, attachmentKey: string) =>
  tell(shelf, thread, {
    hub: 'uploadedAttachmentHub',
    event: 'VirusScanStatusChanged',
    payload: [attachmentKey],
  });
