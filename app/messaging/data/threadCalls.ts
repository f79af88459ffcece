import { countGaps, type WithGaps } from 'app/foundation/records';
import { inCompany } from 'app/session/companies';
import { Api } from 'app/session/server';
import type { MessageThread, MessageThreadDto } from './records';
import {
  convertMessageThreadDtoToCamelCase,
  getMostRecentMessageThreadModificationDate,
  type MessageThreads,
} from './threads';

/**
 * Of every question about messages. Masked and readable answers are different ones: whenever patient data
 * are hidden or shown again, all is asked for anew.
 */
export interface OfMessaging {
  companyKey: string;
  phiEnabled: boolean;
}

export interface OfThread extends OfMessaging {
  messageThreadKey: number;
}

interface ThreadPage {
  MessageThreads: (MessageThreadDto | null)[];
  Count: number;
}

export const fetchMessageThreads = async (args: OfMessaging) => (await askForThreads(args)).items;

function readThreads(answer: (MessageThreadDto | null)[] | undefined | null) {
  const { items, missing } = countGaps(answer);
  return { items: items.map(convertMessageThreadDtoToCamelCase), missing };
}

export async function askForThreads(
  { companyKey, phiEnabled }: OfMessaging,
  dateModifiedAfterUtc?: string,
): Promise<WithGaps<MessageThread>> {
  const answer = await Api._getJson<(MessageThreadDto | null)[]>(
    `messaging/${encodeURIComponent(companyKey)}/messageThreads`,
    dateModifiedAfterUtc ? { dateModifiedAfterUtc } : null,
    { phiEnabled, expects: 'list', keepsGaps: 2, headers: inCompany(companyKey) },
  );
  return readThreads(answer);
}

export async function fetchPage(
  { companyKey, phiEnabled }: OfMessaging,
  pageNumber: number,
  dateModifiedAfterUtc?: string,
) {
  const answer = await Api._getJson<ThreadPage>(
    `messaging/${encodeURIComponent(companyKey)}/messageThreads/page`,
    { pageNumber, dateModifiedAfterUtc },
    { phiEnabled, expects: { lists: ['MessageThreads'] }, keepsGaps: 2 },
  );
  return { ...readThreads(answer?.MessageThreads), count: answer?.Count ?? 0 };
}

const LATELY_MS = 86_400_000;

/** There may be hundreds, and whoever comes from a notification or a new message needs one of the latest. */
export async function fetchThread(
  args: OfMessaging,
  messageThreadKey: number,
  held: MessageThreads,
): Promise<MessageThread | null> {
  const isMeant = (thread: MessageThread) => thread.messageThreadKey === messageThreadKey;
  const since =
    getMostRecentMessageThreadModificationDate(Object.values(held)) ??
    new Date(Date.now() - LATELY_MS).toISOString();
  const latest = (await askForThreads(args, since)).items.find(isMeant);
  return latest ?? (await fetchMessageThreads(args)).find(isMeant) ?? null;
}
