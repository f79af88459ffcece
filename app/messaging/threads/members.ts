import { ContactType } from 'app/foundation/sharedTypes';
import { inOrderOfNames, type MessageRecipient, type MessageThread } from '../state';

/** People, groups and tags in one order. */
export const getMembers = (thread: MessageThread): MessageRecipient[] =>
  inOrderOfNames([
    ...thread.userRecipients,
    ...thread.groupRecipients,
    ...thread.staffTagRecipients,
  ]);

/** A group may have the same key. */
export const isSelf = ({ key, contactType }: MessageRecipient, userKey: string | undefined) =>
  contactType === ContactType.User && key === userKey;

/** Whom this person talks to. Whoever writes to themself finds their own name. */
export function getNamesOfOthers(thread: MessageThread, userKey: string | undefined): string[] {
  const members = getMembers(thread);
  const others = members.filter((one) => !isSelf(one, userKey));
  return (members.length > 1 ? others : members).flatMap(({ name }) => name.trim() || []);
}

/** How many names the line holds from its beginning on; one that was broken off doesn't count. */
export function countWholeNames(line: string, names: string[]): number {
  let end = 0;
  const firstCut = names.findIndex((name) => {
    const isWhole = line.startsWith(name, end);
    end += name.length + ', '.length;
    return !isWhole;
  });
  return firstCut < 0 ? names.length : firstCut;
}
