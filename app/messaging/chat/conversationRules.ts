import { timeOfUtc } from '../data/utcTimes';
import type { MessageDto, MessageThread, ReadReceiptDto, UnsentMessage } from '../state';

const CLOSE_IN_TIME_MS = 300_000;

/** A message with what its place in the conversation adds to it. */
export interface MessageRow {
  key: string;
  message: MessageDto;
  isOwn: boolean;
  /** The first that was new when the chat was opened. */
  isFirstNew: boolean;
  hasTime: boolean;
  /** Somebody else wrote the message before it. */
  isFirstOfSender: boolean;
  /** When the other person read up to here. */
  readAtUtc?: string | null;
  unsent?: UnsentMessage;
}

interface Conversation {
  messages: readonly MessageDto[];
  unsent: readonly UnsentMessage[];
  userKey: string | undefined;
  firstNewKey?: number;
  receiptOfOther?: ReadReceiptDto;
}

/** The oldest first; what the service doesn't have yet stands at the end. */
export function toMessageRows(conversation: Conversation): MessageRow[] {
  const { messages, unsent, userKey = '', firstNewKey, receiptOfOther } = conversation;
  const rows: MessageRow[] = [];
  let previous: MessageDto | undefined;

  function add(message: MessageDto, place: Pick<MessageRow, 'key' | 'unsent'>) {
    const isOwn = message.CreatedBy.Key === userKey;
    const isKnown = !place.unsent;
    rows.push({
      ...place,
      message,
      isOwn,
      isFirstNew: isKnown && message.MessageKey === firstNewKey,
      hasTime: !isCloseInTime(previous, message),
      isFirstOfSender: previous?.CreatedBy.Key !== message.CreatedBy.Key,
      readAtUtc:
        isOwn && isKnown && receiptOfOther?.MessageKey === message.MessageKey
          ? receiptOfOther.DateReadUtc
          : undefined,
    });
    previous = message;
  }

  for (const message of messages) add(message, { key: String(message.MessageKey) });
  for (const one of unsent) add(asMessage(one, userKey), { key: one.id, unsent: one });
  return rows;
}

function asMessage({ content, sentAtUtc, attachment }: UnsentMessage, userKey: string): MessageDto {
  return {
    MessageKey: Number.POSITIVE_INFINITY,
    Content: content,
    DateCreatedUtc: sentAtUtc,
    CreatedBy: { Key: userKey, Name: '' },
    UploadedAttachmentKey: attachment?.uploadedAttachmentKey,
    UploadedAttachmentFilename: attachment?.name,
  };
}

const isCloseInTime = (previous: MessageDto | undefined, message: MessageDto) =>
  previous !== undefined &&
  timeOfUtc(message.DateCreatedUtc) - timeOfUtc(previous.DateCreatedUtc) < CLOSE_IN_TIME_MS;

/** Whose reading is told below one's own messages. Nobody's where it would not say who has read them. */
export function findReceiptOfOther(
  { userRecipients, groupRecipients, staffTagRecipients }: MessageThread,
  receipts: readonly ReadReceiptDto[],
  userKey: string | undefined,
): ReadReceiptDto | undefined {
  const users = userRecipients.length;
  const isTold =
    staffTagRecipients.length === 0 &&
    (users === 2 || (groupRecipients.length === 0 && users !== 1));
  return isTold ? receipts.find(({ UserKey }) => UserKey !== userKey) : undefined;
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
