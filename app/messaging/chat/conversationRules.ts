import { timeOfUtc } from 'app/foundation/dates';
import type { MessageDto, MessageThread, OutgoingMessage, ReadReceiptDto } from '../state';

/** Messages that are closer than this need no time of their own. */
export const CLOSE_IN_TIME_MS = 300_000;

/** One that the service doesn't have yet carries what became of it. */
export type ChatEntry = MessageDto & { outgoing?: OutgoingMessage };

/** The oldest first; what is still on its way stands at the end. */
export const toChatEntries = (
  messages: readonly MessageDto[],
  outgoing: readonly OutgoingMessage[],
): ChatEntry[] => [...messages, ...outgoing.map(toChatEntry)];

function toChatEntry(outgoing: OutgoingMessage): ChatEntry {
  const { userKey = '', content, sentAtUtc, attachment } = outgoing;
  return {
    MessageKey: Number.POSITIVE_INFINITY,
    Content: content,
    DateCreatedUtc: sentAtUtc,
    CreatedBy: { Key: userKey, Name: '' },
    UploadedAttachmentKey: attachment?.uploadedAttachmentKey,
    UploadedAttachmentFilename: attachment?.name,
    outgoing,
  };
}

export const keyOfEntry = ({ MessageKey, outgoing }: ChatEntry) =>
  outgoing?.id ?? String(MessageKey);

/** A message with the neighbours that its look depends on. */
export interface ChatRow {
  message: ChatEntry;
  previous: ChatEntry | undefined;
  isLast: boolean;
}

export const keyOfRow = ({ message }: ChatRow) => keyOfEntry(message);

/** Rows that show what they showed before stay the same objects: a list draws only the others. */
export const toChatRows = (entries: readonly ChatEntry[], before: readonly ChatRow[]): ChatRow[] =>
  entries.map((message, index) => {
    const previous = entries[index - 1];
    const isLast = index === entries.length - 1;
    const row = before[index];
    const isSame = row?.message === message && row.previous === previous && row.isLast === isLast;
    return isSame ? row : { message, previous, isLast };
  });

export interface Marks {
  userKey: string | undefined;
  /** Of the first message that was new when the chat was opened. */
  firstNewKey: number | undefined;
  receiptOfOther: ReadReceiptDto | undefined;
  /** Whose receipt that is, where several people read along. */
  reader?: string;
}

/** What a message's place in the conversation adds to it. */
export function describePlace(
  message: ChatEntry,
  previous: ChatEntry | undefined,
  { userKey, firstNewKey, receiptOfOther }: Marks,
) {
  const { MessageKey } = message;
  const isOwn = message.CreatedBy.Key === userKey;
  return {
    isOwn,
    isFirstNew: MessageKey === firstNewKey,
    hasTime: !previous || !isCloseInTime(previous, message),
    isFirstOfSender: isFirstOfSender(message, previous),
    /** When the other person read up to here. */
    readAtUtc:
      isOwn && receiptOfOther?.MessageKey === MessageKey ? receiptOfOther.DateReadUtc : undefined,
  };
}

export const isFirstOfSender = (message: MessageDto, previous: MessageDto | undefined) =>
  previous?.CreatedBy.Key !== message.CreatedBy.Key;

const isCloseInTime = (previous: MessageDto, message: MessageDto) =>
  timeOf(message) - timeOf(previous) < CLOSE_IN_TIME_MS;

/** Read once: a list asks for it with every row that scrolls by. */
function timeOf(message: MessageDto): number {
  const time = times.get(message) ?? timeOfUtc(message.DateCreatedUtc);
  times.set(message, time);
  return time;
}

const times = new WeakMap<MessageDto, number>();

/** Whose reading is told below one's own messages. Nobody's where it would not say who has read them. */
export function findReceiptOfOther(
  thread: Pick<MessageThread, 'userRecipients' | 'groupRecipients' | 'staffTagRecipients'>,
  receipts: readonly ReadReceiptDto[],
  userKey: string | undefined,
): ReadReceiptDto | undefined {
  const users = thread.userRecipients.length;
  const isTold =
    thread.staffTagRecipients.length === 0 &&
    (users === 2 || (thread.groupRecipients.length === 0 && users !== 1));
  return isTold ? receipts.find(({ UserKey }) => UserKey !== userKey) : undefined;
}

/** Among several, "Read" alone would say that all of them know. */
export function nameReader(
  thread: Pick<MessageThread, 'userRecipients' | 'groupRecipients'>,
  receipt: ReadReceiptDto | undefined,
): string | undefined {
  const { userRecipients: users, groupRecipients: groups } = thread;
  if (!receipt || (users.length <= 2 && groups.length === 0)) return undefined;
  return users.find(({ key }) => key === receipt.UserKey)?.name || 'one of them';
}

/** The first message of somebody else after the last one that this person had read. */
export function findFirstNewMessage(
  messages: readonly MessageDto[],
  receipts: readonly ReadReceiptDto[],
  userKey: string | undefined,
): number | undefined {
  const lastRead = receipts.find(({ UserKey }) => UserKey === userKey)?.MessageKey;
  const index = messages.findIndex(({ MessageKey }) => MessageKey === lastRead);
  if (index < 0) return undefined;
  return messages.slice(index + 1).find(({ CreatedBy }) => CreatedBy.Key !== userKey)?.MessageKey;
}
