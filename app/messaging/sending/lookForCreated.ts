import { timeOfUtc } from 'app/foundation/dates';
import type { AppThunk, RootState } from 'app/foundation/state';
import { getCurrentUser } from 'app/session/users';
import { mergeMessages } from '../data/messages';
import { getMessagingArgs } from '../data/messagingArgs';
import {
  askForMessages,
  askForThreads,
  getThreadList,
  type KnownThreads,
  type MessageThread,
  type OfMessaging,
  type UnansweredMessage,
} from '../state';
import { findCreated } from './findCreated';

const argsOf = (state: RootState, companyKey: string): OfMessaging => ({
  ...getMessagingArgs(state),
  companyKey,
});

/** Undefined where no list has come yet. */
export function describeThreads(state: RootState, companyKey: string): KnownThreads | undefined {
  const list = getThreadList(state, argsOf(state, companyKey));
  if (!list) return undefined;
  const all = Object.values(list.threads);
  return {
    newestKey: Math.max(0, ...all.map((one) => one.messageThreadKey)),
    latestSending: Math.max(0, ...all.map((one) => timeOfUtc(one.dateLastMessageSentUtc) || 0)),
    missing: list.missing,
  };
}

/** The thread of a message whose answer was lost; null if it hasn't arrived. Undefined: nobody can tell. */
export const lookForCreated =
  (
    companyKey: string,
    { message, threadsBefore }: UnansweredMessage,
  ): AppThunk<Promise<MessageThread | null | undefined>> =>
  async (dispatch, getState) => {
    if (!threadsBefore) return undefined;
    const args = argsOf(getState(), companyKey);
    const { items, missing } = await askForThreads(args);
    const created = await findCreated(
      message,
      items.filter(hasBegunSince(threadsBefore)),
      (thread) => dispatch(isOwnWithAnswers(args, thread)),
    );
    return created ?? (missing > threadsBefore.missing ? undefined : created);
  };

const hasBegunSince =
  ({ newestKey, latestSending }: KnownThreads) =>
  ({ messageThreadKey, dateLastMessageSentUtc }: MessageThread) =>
    messageThreadKey > newestKey && !(timeOfUtc(dateLastMessageSentUtc) < latestSending);

const isOwnWithAnswers =
  (
    args: OfMessaging,
    { messageThreadKey }: MessageThread,
  ): AppThunk<Promise<boolean | undefined>> =>
  async (_dispatch, getState) => {
    // Asked for without their words, they don't count as read.
    const answer = await askForMessages({ ...args, messageThreadKey, phiEnabled: false });
    if (answer.missing) return undefined;
    const [first, second] = mergeMessages([], answer.items);
    const isOwn = first?.CreatedBy.Key === getCurrentUser(getState())?.UserKey;
    // Alone, it would have been known by its words, unless they are hidden.
    return isOwn && (second !== undefined || !args.phiEnabled);
  };
