import { type Message, type Place, type Thread, unreadIn } from './messageBook.ts';

const HIDDEN_TEXT = '******';
const HIDDEN_NAME = '*****.***';

/** A thread as one of its members sees it, in the words of the answer. */
export function threadRecord(thread: Thread, place: Place, isMasked: boolean) {
  const last = thread.messages.at(-1);
  return {
    MessageThreadKey: thread.threadKey,
    Subject: thread.subject ?? null,
    PreviewText: isMasked ? HIDDEN_TEXT : (last?.content ?? ''),
    HasUnreadMessages: unreadIn(thread, place) > 0,
    IsArchived: place.isArchived,
    DateLastMessageSentUtc: last?.createdUtc,
    DateModifiedUtc: place.modifiedUtc,
    CanUserReply: mayWrite(thread, place),
    UserRecipients: thread.users.map(({ userKey, name }) => ({ Key: userKey, Name: name })),
    GroupRecipients: thread.groups.map(({ key, name }) => ({ Key: key, Name: name })),
    StaffTagRecipients: thread.tags.map(({ tagKey, name }) => ({ TagKey: tagKey, Name: name })),
  };
}

export const mayWrite = ({ canReply, users }: Thread, { person }: Place) =>
  canReply || users[0] === person;

export const messageRecord = (
  { messageKey, author, content, createdUtc, file }: Message,
  isMasked: boolean,
) => ({
  MessageKey: messageKey,
  Content: isMasked ? HIDDEN_TEXT : content,
  DateCreatedUtc: createdUtc,
  CreatedBy: { Key: author.userKey, Name: author.name },
  UploadedAttachmentKey: file?.key ?? null,
  UploadedAttachmentFilename: file && (isMasked ? HIDDEN_NAME : file.name),
  UploadedAttachmentVirusScanningStatus: file?.scan,
});
