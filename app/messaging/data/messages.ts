import { VirusScanStatus } from 'app/attachments/state';
import { timeOfUtc } from 'app/foundation/dates';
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

/** Files are looked through in seconds. What takes longer than this hangs, and if it ends, that is told as any change. */
const LONGEST_SCAN_MS = 3_600_000;

export const isBeingScanned = (message: MessageDto): boolean =>
  Boolean(message.UploadedAttachmentKey) &&
  message.UploadedAttachmentVirusScanningStatus === VirusScanStatus.Pending &&
  Date.now() - timeOfUtc(message.DateCreatedUtc) < LONGEST_SCAN_MS;

/**
 * From when on the service has to tell of messages: what comes after those that are known. A file that is still looked
 * through changes its message, which may not be the last one any more.
 */
export function getMostRecentMessageCreationDate(messages: MessageDto[]): string | undefined {
  const firstScanned = messages.findIndex(isBeingScanned);
  const known = firstScanned < 0 ? messages : messages.slice(0, firstScanned);
  return newestTime(known.slice(-1).map(({ DateCreatedUtc }) => DateCreatedUtc));
}
