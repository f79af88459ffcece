import type { FileAttachment } from 'app/attachments/state';

/** The service wants a text with each message: of a file it's the name. */
export function attachmentBody({
  name,
  uploadedAttachmentKey,
}: Pick<FileAttachment, 'name' | 'uploadedAttachmentKey'>) {
  if (!uploadedAttachmentKey) {
    throw new Error('You cannot create a message attachment without an attachment key');
  }
  return { Content: `[${name}]`, UploadedAttachmentKey: uploadedAttachmentKey };
}
