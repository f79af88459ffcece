import { isUnknown, type MessageRecipient, type MessageThread, type NewMessage } from '../state';

/**
 * The thread that a message has begun, or null. Undefined: what the service can't show of the new ones may be it. Only
 * until a colleague answers does a thread show the message: after that, whoever wrote the first of its messages tells
 * whose it is.
 */
export async function findCreated(
  message: NewMessage,
  newThreads: readonly MessageThread[],
  hasBegun: (thread: MessageThread) => Promise<boolean | undefined>,
): Promise<MessageThread | null | undefined> {
  const likely = newThreads.filter((thread) => reaches(message, thread));
  const own = likely.find((thread) => !thread.hasUnreadMessages && says(message, thread));
  if (own) return own;
  let isSure = !newThreads.some(hasUnknownMember);
  for (const thread of likely) {
    const isOwn = await hasBegun(thread);
    if (isOwn) return thread;
    if (isOwn === undefined) isSure = false;
  }
  return isSure ? null : undefined;
}

const hasUnknownMember = (one: MessageThread) =>
  [one.userRecipients, one.groupRecipients, one.staffTagRecipients].flat().some(isUnknown);

function reaches({ userKeys, groupKeys, staffTagKeys, subject }: NewMessage, one: MessageThread) {
  const isAmong = (members: MessageRecipient[]) => (key: string | number) =>
    members.some((member) => member.key === String(key));
  return (
    (one.subject ?? '') === (subject ?? '') &&
    userKeys.every(isAmong(one.userRecipients)) &&
    groupKeys.every(isAmong(one.groupRecipients)) &&
    staffTagKeys.every(isAmong(one.staffTagRecipients))
  );
}

/** A preview may hold no more than the beginning. */
function says({ content = '', attachment }: NewMessage, { previewText }: MessageThread): boolean {
  const shown = inOneLine(previewText ?? '').replace(/(\.{3}|…)$/, '');
  const sent = attachment ? `[${attachment.name}]` : content;
  return shown !== '' && inOneLine(sent).startsWith(shown);
}

const inOneLine = (text: string) => text.replace(/\s+/g, ' ').trim();
