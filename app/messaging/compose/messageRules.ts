import { ContactType } from 'app/foundation/sharedTypes';
import type { MessageRecipient, NewMessage, NewMessageDraft } from '../state';

type Recipients = readonly MessageRecipient[];

/** A message to nobody can't be sent, nor one whose copy by e-mail is still in question. */
export function canSend(draft: NewMessageDraft, recipients: Recipients): boolean {
  const { content, file, emailCopy, isSending } = draft;
  if (isSending || emailCopy === 'asked' || recipients.length === 0) return false;
  return file ? Boolean(file.uploadedAttachmentKey) : content.trim() !== '';
}

export function toNewMessage(
  { subject, content, file, emailCopy }: NewMessageDraft,
  recipients: Recipients,
): NewMessage {
  const ofType = (type: ContactType) => recipients.filter((one) => one.contactType === type);
  return {
    userKeys: ofType(ContactType.User).map(({ key }) => key),
    groupKeys: ofType(ContactType.Group).map(({ key }) => key),
    staffTagKeys: ofType(ContactType.Tag).map(({ tagKey }) => tagKey as number),
    subject,
    content: content.trim(),
    attachment: file,
    sendAsEmail: emailCopy === 'accepted',
  };
}
