import { type FileAttachment, isAttached } from 'app/attachments/state';

/** An upload may end after its message was sent or thrown away, or has got another file. */
export function followUpload(
  held: FileAttachment | undefined,
  changed: FileAttachment,
): FileAttachment | undefined {
  if (!changed.isUploading && held?.id !== changed.id) return held;
  return isAttached(changed) ? changed : undefined;
}
