import type { MessageDto, UnsentMessage } from '../state';

/**
 * Whether a message of one's own is among those of the service. Undefined: there is a new one, but with
 * another text, as if the service had changed it.
 */
export function findArrived(
  { content, attachment, lastMessageKey }: UnsentMessage,
  messages: MessageDto[],
  userKey: string | undefined,
): boolean | undefined {
  if (lastMessageKey === undefined) return undefined;
  const own = messages.filter(
    ({ MessageKey, CreatedBy }) => MessageKey > lastMessageKey && CreatedBy.Key === userKey,
  );
  const isThere = own.some(({ Content, UploadedAttachmentKey }) =>
    attachment
      ? UploadedAttachmentKey === attachment.uploadedAttachmentKey
      : Content.trim() === content.trim(),
  );
  return isThere || (own.length ? undefined : false);
}
