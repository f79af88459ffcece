import { nanoid } from '@reduxjs/toolkit';
import type { AppThunk } from 'app/foundation/state';
import { inCompany } from 'app/session/companies';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { isEqual } from 'es-toolkit/predicate';
import {
  type MessageThread,
  type NewMessage,
  refreshMessageThreads,
  type UnansweredMessage,
} from '../state';
import { attachmentBody } from './attachmentBody';
import { describeThreads, lookForCreated } from './lookForCreated';

type CreateOutcome =
  | { end: 'done'; answer?: { MessageThreadKey: number } | null }
  | (Exclude<Outcome, { end: 'done' }> & { unanswered: UnansweredMessage });

/**
 * Once it's done, the answer has the key of the new thread. If it isn't, the next try takes along what is
 * `unanswered`: the same message may arrive late, and is looked for before it is sent again.
 */
export const createMessage =
  (
    companyKey: string,
    message: NewMessage,
    earlier?: UnansweredMessage,
  ): AppThunk<Promise<CreateOutcome>> =>
  async (dispatch, getState) => {
    const isSentBefore = earlier !== undefined && isSameMessage(earlier.message, message);
    const unanswered: UnansweredMessage = isSentBefore
      ? earlier
      : { id: nanoid(), message, threadsBefore: describeThreads(getState(), companyKey) };

    let created: MessageThread | null | undefined;
    async function look() {
      created = await dispatch(lookForCreated(companyKey, unanswered));
      return created === undefined ? undefined : created !== null;
    }
    const send = () =>
      Api._postJson<{ MessageThreadKey: number }>(
        `messaging/${encodeURIComponent(companyKey)}/messages/create`,
        bodyOf(message),
        { expects: ['MessageThreadKey'], headers: inCompany(companyKey) },
      );
    const outcome = await outcomeOf(send, { wasDone: look, once: unanswered.id });
    // If the message is changed before the next try, what has arrived must be known by then.
    dispatch(refreshMessageThreads());
    if (outcome.end !== 'done') return { ...outcome, unanswered };
    if (outcome.answer) return outcome;
    if (!created) await look().catch(() => false);
    return {
      end: 'done',
      answer: created ? { MessageThreadKey: created.messageThreadKey } : undefined,
    };
  };

/** A copy by e-mail is asked for anew on each visit: without it, the message is still the same. */
const isSameMessage = (earlier: NewMessage, message: NewMessage) =>
  isEqual({ ...earlier, sendAsEmail: earlier.sendAsEmail && message.sendAsEmail }, message);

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
