import { countOf } from 'app/foundation/countOf';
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
export const getNamesOfOthers = (thread: MessageThread, userKey: string | undefined): string[] =>
  namesOf(getOthers(thread, userKey));

function getOthers(thread: MessageThread, userKey: string | undefined): MessageRecipient[] {
  const members = getMembers(thread);
  return members.length > 1 ? members.filter((one) => !isSelf(one, userKey)) : members;
}

const namesOf = (members: MessageRecipient[]) => members.flatMap(({ name }) => name.trim() || []);

/** Who listens to a screen reader hears them all, and a group may have hundreds. */
const MOST_TOLD = 15;

/**
 * What a conversation is about, and who reads along. A line is cut at its end, so it begins with whatever keeps an answer
 * from being private.
 */
export function describeReaders(thread: MessageThread, userKey: string | undefined): string {
  const others = getOthers(thread, userKey);
  const names = namesOf(others);
  const told = names.length > MOST_TOLD ? [...names.slice(0, MOST_TOLD), '…'] : names;
  return [countReaders(others), thread.subject?.trim(), told.join(', ')]
    .filter(Boolean)
    .join(' - ');
}

/** Nothing for a single person. Nobody knows how many a group has. */
function countReaders(others: MessageRecipient[]): string | undefined {
  const people = others.filter(({ contactType }) => contactType === ContactType.User).length;
  const groups = others.length - people;
  if (groups === 0) return people > 1 ? countOf(people, 'other') : undefined;
  return [countOf(groups, 'group'), people > 0 && countOf(people, 'other')]
    .filter(Boolean)
    .join(' and ');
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
