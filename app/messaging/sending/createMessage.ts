import type { AppThunk } from 'app/foundation/state';
import { inCompany } from 'app/session/companies';
import { Api, describeFailure, type Outcome, outcomeOf } from 'app/session/server';
import { isEqual } from 'es-toolkit/predicate';
import { getMessagingArgs } from '../data/messagingArgs';
import { timeOfUtc } from '../data/utcTimes';
import {
  fetchMessageThreads,
  getThreadList,
  type KnownThreads,
  type MessageThread,
  type MessageThreads,
  type NewMessage,
  refreshMessageThreads,
  type UnansweredMessage,
} from '../state';
import { attachmentBody } from './attachmentBody';
import { findCreated } from './findCreated';

type CreateOutcome =
  | { end: 'done'; answer?: { MessageThreadKey: number } | null }
  | ((Exclude<Outcome, { end: 'done' }> | { end: 'hidden' }) & { unanswered: UnansweredMessage });

/**
 * Once it's done, the answer has the key of the new thread. If it isn't, the next try takes along
 * what is `unanswered`: the same message may arrive late, and is looked for before it is sent again. "hidden": it may
 * be there, and only those who unlock patient data can tell.
 */
export const createMessage =
  (
    companyKey: string,
    message: NewMessage,
    earlier?: UnansweredMessage,
  ): AppThunk<Promise<CreateOutcome>> =>
  async (dispatch, getState) => {
    const args = { ...getMessagingArgs(getState()), companyKey };
    const isSentBefore = earlier !== undefined && isSameMessage(earlier.message, message);
    const threadsBefore = isSentBefore
      ? earlier.threadsBefore
      : describeThreads(getThreadList(getState(), args)?.threads);
    const unanswered = { message, threadsBefore };

    let found: MessageThread | undefined;
    async function wasDone() {
      if (!threadsBefore) return undefined;
      const threads = await fetchMessageThreads(args);
      const created = findCreated(message, threads.filter(hasBegunSince(threadsBefore)));
      found = created || undefined;
      return created && true;
    }

    if (isSentBefore) {
      try {
        const isThere = await wasDone();
        if (isThere === undefined && !args.phiEnabled) return { end: 'hidden', unanswered };
      } catch (error) {
        return { end: 'unknown', reason: await describeFailure(error), unanswered };
      }
    }
    const outcome = found
      ? ({ end: 'done' } as const)
      : await outcomeOf(
          () =>
            Api._postJson<{ MessageThreadKey: number }>(
              `messaging/${encodeURIComponent(companyKey)}/messages/create`,
              bodyOf(message),
              { expects: ['MessageThreadKey'], headers: inCompany(companyKey) },
            ),
          { wasDone },
        );
    if (outcome.end !== 'done') return { ...outcome, unanswered };
    dispatch(refreshMessageThreads());
    return found ? { end: 'done', answer: { MessageThreadKey: found.messageThreadKey } } : outcome;
  };

/** A copy by e-mail is asked for anew on each visit: without it, the message is still the same. */
const isSameMessage = (earlier: NewMessage, message: NewMessage) =>
  isEqual({ ...earlier, sendAsEmail: earlier.sendAsEmail && message.sendAsEmail }, message);

function describeThreads(threads: MessageThreads | undefined): KnownThreads | undefined {
  if (!threads) return undefined;
  const all = Object.values(threads);
  return {
    newestKey: Math.max(0, ...all.map((one) => one.messageThreadKey)),
    latestSending: Math.max(0, ...all.map((one) => timeOfUtc(one.dateLastMessageSentUtc) || 0)),
  };
}

const hasBegunSince =
  ({ newestKey, latestSending }: KnownThreads) =>
  ({ messageThreadKey, dateLastMessageSentUtc }: MessageThread) =>
    messageThreadKey > newestKey && !(timeOfUtc(dateLastMessageSentUtc) < latestSending);

function bodyOf(message: NewMessage) {
  const { userKeys, groupKeys, staffTagKeys, subject, content, attachment } = message;
  return {
    Users: userKeys,
    Groups: groupKeys,
    StaffTagKeys: staffTagKeys,
    Subject: subject,
    SendAsEmail: message.sendAsEmail,
    ...(attachment ? attachmentBody(attachment) : { Content: content }),
  };
}
