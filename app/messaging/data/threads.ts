import { timeOfUtc } from 'app/foundation/dates';
import { convertPascalCaseObjectToCamelCase } from 'app/foundation/records';
import { ContactType } from 'app/foundation/sharedTypes';
import type { MessageRecipient, MessageThread, MessageThreadDto } from './records';
import { newestTime } from './utcTimes';

/** By `messageThreadKey`. */
export type MessageThreads = Readonly<Record<number, MessageThread>>;

export function convertMessageThreadDtoToCamelCase(dto: MessageThreadDto): MessageThread {
  const { UserRecipients, GroupRecipients, StaffTagRecipients } = dto;
  return {
    ...convertPascalCaseObjectToCamelCase<MessageThread>(dto),
    userRecipients: toRecipients(UserRecipients, ContactType.User),
    groupRecipients: toRecipients(GroupRecipients, ContactType.Group),
    staffTagRecipients: toRecipients(StaffTagRecipients, ContactType.Tag),
  };
}

const UNKNOWN = 'unknown ';

/** They read along: without them, a thread of three would look like one of two. */
const nobodyKnown = (contactType: ContactType, position: number): MessageRecipient => ({
  contactType,
  key: `${UNKNOWN}${position}`,
  name: "Somebody who can't be shown",
});

/** It may be anybody. */
export const isUnknown = ({ key }: MessageRecipient) => key.startsWith(UNKNOWN);

/** Of members of a thread as well as of contacts. */
export function toRecipients(
  dtos: (object | null)[] | null | undefined,
  contactType: ContactType,
): MessageRecipient[] {
  return (dtos ?? []).map((dto, position) => {
    if (!dto) return nobodyKnown(contactType, position);
    const recipient = convertPascalCaseObjectToCamelCase<MessageRecipient>(dto);
    const key = contactType === ContactType.Tag ? String(recipient.tagKey ?? '') : recipient.key;
    // Of somebody whose account is gone, the service may know no name.
    return { ...recipient, name: recipient.name ?? '', key, contactType };
  });
}

/** A group and a tag may have the same key. */
export const idOfRecipient = ({ contactType, key }: MessageRecipient) => `${contactType} ${key}`;

/** Made when it's first needed: that takes long, and the start of the app would wait for it. */
let names: Intl.Collator | undefined;

/** Equal ones keep their order. */
export function inOrderOfNames(recipients: MessageRecipient[]): MessageRecipient[] {
  names ??= new Intl.Collator();
  const { compare } = names;
  return recipients.sort((one, other) => compare(one.name, other.name));
}

/** An answer that was overtaken must not bring back what a thread was before. */
export function mergeMessageThreads(held: MessageThreads, answer: MessageThread[]): MessageThreads {
  const isOlder = ({ messageThreadKey, dateModifiedUtc }: MessageThread) =>
    timeOfUtc(dateModifiedUtc) < timeOfUtc(held[messageThreadKey]?.dateModifiedUtc);
  const news = answer.filter((thread) => !isOlder(thread));
  return { ...held, ...Object.fromEntries(news.map((one) => [one.messageThreadKey, one])) };
}

/** The latest message first. */
export function sortedMessageThreads(threads: MessageThreads): MessageThread[] {
  const all = Object.values(threads);
  // Each date is read once, not at every comparison.
  const times = new Map(all.map((one) => [one, timeOfUtc(one.dateLastMessageSentUtc) || 0]));
  return all.sort((one, other) => (times.get(other) ?? 0) - (times.get(one) ?? 0));
}

/** Nothing if one of them can't be read: then all have to be asked for. */
export const getMostRecentMessageThreadModificationDate = (threads: MessageThread[]) =>
  newestTime(threads.map(({ dateModifiedUtc }) => dateModifiedUtc));

/** What stands above a thread: its subject, or the other person. */
export function getMessageThreadTitle(thread: MessageThread, userKey: string | undefined): string {
  const { subject, userRecipients, groupRecipients } = thread;
  const isOfTwo = userRecipients.length === 2 && groupRecipients.length === 0;
  const other = isOfTwo ? userRecipients.find(({ key }) => key !== userKey) : undefined;
  return subject || other?.name || 'Messages';
}

/** Out of a link or a notification: anything else than a key names no thread. */
export function readMessageThreadKey(value: unknown): number | undefined {
  return /^\d{1,15}$/.test(String(value)) ? Number(value) : undefined;
}
