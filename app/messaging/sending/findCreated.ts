import type { MessageRecipient, MessageThread, NewMessage } from '../state';

/**
 * The thread that a message has begun, false if there is none. Undefined: there is one with these people,
 * but with another text, as if a colleague had begun it, or had answered already.
 */
export function findCreated(
  message: NewMessage,
  newThreads: readonly MessageThread[],
): MessageThread | false | undefined {
  const likely = newThreads.filter((thread) => reaches(message, thread));
  const own = likely.find((thread) => !thread.hasUnreadMessages && says(message, thread));
  return own ?? (likely.length > 0 ? undefined : false);
}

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
