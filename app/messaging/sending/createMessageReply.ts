import { nanoid } from '@reduxjs/toolkit';
import type { FileAttachment } from 'app/attachments/state';
import type { AppThunk } from 'app/foundation/state';
import { inCompany } from 'app/session/companies';
import { type Act, Api, answerTo, beginAct, outcomeOf } from 'app/session/server';
import { getCurrentUser } from 'app/session/users';
import { getMessagingArgs } from '../data/messagingArgs';
import {
  askForMessages,
  changeOutgoingMessage,
  findArrived,
  followThread,
  getChat,
  getOutgoingMessages,
  isTwin,
  keepOutgoingMessage,
  type OutgoingMessage,
  pathOf,
  refreshMessageThreads,
  type ThreadName,
} from '../state';
import { attachmentBody } from './attachmentBody';
import { type Failure, isInView, tellUnlessInView } from './tellUnlessInView';

type Attachment = Pick<FileAttachment, 'name' | 'uploadedAttachmentKey'>;

/** The text as typed. It stands in the chat from now on, and tells there what became of it. */
export const createMessageReply = (thread: ThreadName, content: string) =>
  begin(thread, { content });

export const setFileAsAttached = (thread: ThreadName, attachment: Attachment) =>
  begin(thread, { content: attachmentBody(attachment).Content, attachment });

const begin =
  (
    thread: ThreadName,
    message: Pick<OutgoingMessage, 'content' | 'attachment'>,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const earlier = getOutgoingMessages(getState(), thread);
    if (isSending(earlier)) return;
    const shown = getChat(getState(), { ...getMessagingArgs(getState()), ...thread });
    const outgoing: OutgoingMessage = {
      ...message,
      id: nanoid(),
      userKey: getCurrentUser(getState())?.UserKey,
      state: 'sending',
      sentAtUtc: new Date().toISOString(),
      lastMessageKey: shown.items.at(-1)?.MessageKey,
      missingBefore: shown.missing,
      twinsBefore: earlier.filter(
        (one) => one.state === 'arrived' && isTwin(one, message) && !findArrived(one, shown.items),
      ).length,
    };
    dispatch(keepOutgoingMessage(thread, outgoing));
    await dispatch(deliver(thread, outgoing, beginReply()));
  };

/** Another try. What has arrived meanwhile, though late, is looked for first. */
export const sendMessageAgain =
  (thread: ThreadName, id: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const all = getOutgoingMessages(getState(), thread);
    const outgoing = all.find((one) => one.id === id);
    if (!outgoing || outgoing.state === 'arrived' || isSending(all)) return;
    const act = beginReply();
    dispatch(changeOutgoingMessage(thread, { id, state: 'sending', reason: undefined }));
    const look = await answerTo(dispatch(hasArrived(thread, outgoing)), inConversation(act));
    if (look.end !== 'done') dispatch(endAsStuck(thread, id, { ...look, end: 'unknown' }, act));
    else if (look.answer) dispatch(endAsSent(thread, id));
    else await dispatch(deliver(thread, outgoing, act));
  };

/** Of the conversation, whatever page it was opened on: it has a name of its own. */
const beginReply = (): Act => ({ ...beginAct(), recordName: undefined });

/** What is said there stays below the text: also once the person has come back, and needs no names. */
const inConversation = (act: Act): Act => ({ ...act, companyName: undefined });

/** One at a time, so that they arrive in their order. */
export const isSending = (outgoing: readonly OutgoingMessage[]) =>
  outgoing.some(({ state }) => state === 'sending');

const deliver =
  (thread: ThreadName, outgoing: OutgoingMessage, act: Act): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { id, content, attachment } = outgoing;
    const body = attachment ? attachmentBody(attachment) : { Content: content };
    const options = { headers: inCompany(thread.companyKey) };
    const post = () => Api._postJson(`${pathOf(thread)}/messages`, body, options);
    const wasDone = () => dispatch(hasArrived(thread, outgoing));
    const outcome = await outcomeOf(post, { wasDone, once: id }, inConversation(act));
    if (outcome.end === 'done') dispatch(endAsSent(thread, id));
    else dispatch(endAsStuck(thread, id, outcome, act));
  };

const endAsSent =
  (thread: ThreadName, id: string): AppThunk =>
  (dispatch, getState) => {
    dispatch(changeOutgoingMessage(thread, { id, state: 'arrived' }));
    // Its chat does so itself, with the answer that has the message.
    if (isInView(getState(), thread)) return;
    dispatch(followThread({ ...getMessagingArgs(getState()), ...thread }));
  };

const endAsStuck =
  (thread: ThreadName, id: string, failure: Failure, act: Act): AppThunk =>
  (dispatch) => {
    const { end: state, reason } = failure;
    dispatch(changeOutgoingMessage(thread, { id, state, reason }));
    // Nobody may answer any more, perhaps.
    if (state === 'refused') dispatch(refreshMessageThreads());
    dispatch(tellUnlessInView(thread, failure, act));
  };

/**
 * Undefined while nobody can tell. Where the service may have changed the text, the person sees it in the chat: it
 * counts as another one, or they could never send theirs again.
 */
const hasArrived =
  (thread: ThreadName, outgoing: OutgoingMessage): AppThunk<Promise<boolean | undefined>> =>
  async (_dispatch, getState) => {
    const { phiEnabled } = getMessagingArgs(getState());
    if (!phiEnabled) return undefined;
    const { items, missing } = await askForMessages({ ...thread, phiEnabled });
    // Others with its text may have arrived since it was sent.
    const latest = getOutgoingMessages(getState(), thread).find(({ id }) => id === outgoing.id);
    const isSure = missing <= outgoing.missingBefore;
    return findArrived(latest ?? outgoing, items) || (isSure ? false : undefined);
  };
