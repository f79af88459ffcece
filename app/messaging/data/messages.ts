import { VirusScanStatus } from 'app/attachments/state';
import { sortBy } from 'es-toolkit/array';
import type { MessageDto } from './records';
import { newestTime } from './utcTimes';

/** The oldest first. */
export function mergeMessages(held: MessageDto[], answer: MessageDto[]): MessageDto[] {
  const byKey = new Map([...held, ...answer].map((message) => [message.MessageKey, message]));
  return sortBy([...byKey.values()], ['MessageKey']);
}

/** Looks from the end: there may be thousands before it. */
export const messagesAfter = (messages: MessageDto[], key = 0): MessageDto[] =>
  messages.slice(messages.findLastIndex(({ MessageKey }) => MessageKey <= key) + 1);

/**
 * From when on the service has to tell of messages. Nothing while a file is still looked through: that
 * changes a message which isn't the last one any more.
 */
export function getMostRecentMessageCreationDate(messages: MessageDto[]): string | undefined {
  const isScanned = messages.every(
    ({ UploadedAttachmentKey, UploadedAttachmentVirusScanningStatus }) =>
      !UploadedAttachmentKey || UploadedAttachmentVirusScanningStatus !== VirusScanStatus.Pending,
  );
  return isScanned
    ? newestTime(messages.slice(-1).map(({ DateCreatedUtc }) => DateCreatedUtc))
    : undefined;
}
