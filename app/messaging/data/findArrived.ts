import type { FileAttachment } from 'app/attachments/state';
import type { MessageDto } from './records';

/** By which a message that was sent is known again among those of the service. */
export interface SentMessage {
  userKey: string | undefined;
  /** As typed; of a file, its name in square brackets. */
  content: string;
  attachment?: Pick<FileAttachment, 'name' | 'uploadedAttachmentKey'>;
  /** The last message that was there before it. */
  lastMessageKey?: number;
  /** How many with the same text have arrived since: what the service has of them doesn't count for this one as well. */
  twinsBefore?: number;
}

export const isTwin = (
  one: Pick<SentMessage, 'content' | 'attachment'>,
  other: Pick<SentMessage, 'content' | 'attachment'>,
) =>
  one.content.trim() === other.content.trim() &&
  one.attachment?.uploadedAttachmentKey === other.attachment?.uploadedAttachmentKey;

/** Undefined: there is a new one, but with another text, as if the service had changed it. */
export function findArrived(
  { userKey, content, attachment, lastMessageKey, twinsBefore = 0 }: SentMessage,
  messages: readonly MessageDto[],
): boolean | undefined {
  if (lastMessageKey === undefined) return undefined;
  const own = messages.filter(
    ({ MessageKey, CreatedBy }) => MessageKey > lastMessageKey && CreatedBy.Key === userKey,
  );
  const same = own.filter(({ Content, UploadedAttachmentKey }) =>
    attachment
      ? UploadedAttachmentKey === attachment.uploadedAttachmentKey
      : Content.trim() === content.trim(),
  );
  return same.length > twinsBefore || (own.length > twinsBefore ? undefined : false);
}
