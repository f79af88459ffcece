import type { UnknownAction } from '@reduxjs/toolkit';
import type { FileAttachment } from 'app/attachments/state';
import type { RootState } from 'app/foundation/state';
import { askBeforeSigningOutIf } from 'app/session/entrance/state';
import { findArrived, isTwin, type SentMessage } from '../data/findArrived';
import { messageApi } from '../data/messageApi';
import { followUpload } from './followUpload';

declare module 'app/foundation/state' {
  interface RootState {
    conversations: ReturnType<typeof conversationsReducer>;
  }
}

export interface ThreadName {
  companyKey: string;
  messageThreadKey: number;
}

/** A message on its way: from the press on "Send" until an answer of the service holds it. */
export interface OutgoingMessage extends SentMessage {
  id: string;
  sentAtUtc: string;
  state:
    | 'sending'
    /** The next answer will hold it. */
    | 'arrived'
    | 'refused'
    /** Nobody could say whether it has arrived. */
    | 'unknown';
  /** Why it didn't arrive, and what to do. */
  reason?: string;
  /** How many couldn't be shown before it: they are others. */
  missingBefore: number;
  /** The request whose answer will hold it. */
  awaitedFrom?: string;
}

/** What a person has written in one thread, and nobody else has seen yet. */
interface Writing {
  /** As typed. */
  draft: string;
  /** Goes in place of a text. */
  file?: FileAttachment;
  outgoing: readonly OutgoingMessage[];
}

type Conversations = Readonly<Record<string, Writing>>;

type ChangeOfOutgoing = Pick<OutgoingMessage, 'id'> & Partial<OutgoingMessage>;

export const changeMessageDraft = (thread: ThreadName, draft: string) =>
  ({ type: 'CHANGE_MESSAGE_DRAFT', payload: draft, meta: { thread } }) as const;

export const changeMessageFile = (thread: ThreadName, file: FileAttachment | undefined) =>
  ({ type: 'CHANGE_MESSAGE_FILE', payload: file, meta: { thread } }) as const;

/** Moves it out of the input. */
export const keepOutgoingMessage = (thread: ThreadName, message: OutgoingMessage) =>
  ({ type: 'KEEP_OUTGOING_MESSAGE', payload: message, meta: { thread } }) as const;

export const changeOutgoingMessage = (thread: ThreadName, change: ChangeOfOutgoing) =>
  ({ type: 'CHANGE_OUTGOING_MESSAGE', payload: change, meta: { thread } }) as const;

export const forgetOutgoingMessage = (thread: ThreadName, id: string) =>
  ({ type: 'FORGET_OUTGOING_MESSAGE', payload: id, meta: { thread } }) as const;

type WritingAction = ReturnType<
  | typeof changeMessageDraft
  | typeof changeMessageFile
  | typeof keepOutgoingMessage
  | typeof changeOutgoingMessage
  | typeof forgetOutgoingMessage
>;

const NOTHING: Writing = { draft: '', outgoing: [] };

const keyOf = ({ companyKey, messageThreadKey }: ThreadName) => `${companyKey} ${messageThreadKey}`;

/** A person takes this along into another company: it's there again when they come back. */
export function conversationsReducer(
  state: Conversations = {},
  action: UnknownAction,
): Conversations {
  const thread = (action as Partial<WritingAction>).meta?.thread ?? threadAskedFor(action);
  if (!thread) return state;
  const key = keyOf(thread);
  const writing = state[key] ?? NOTHING;
  const next = change(writing, action as WritingAction);
  return next === writing ? state : { ...state, [key]: next };
}

function change(writing: Writing, action: WritingAction): Writing {
  const { draft, file, outgoing } = writing;
  switch (action.type) {
    case 'CHANGE_MESSAGE_DRAFT':
      return { ...writing, draft: action.payload };
    case 'CHANGE_MESSAGE_FILE':
      return { ...writing, file: action.payload && followUpload(file, action.payload) };
    case 'KEEP_OUTGOING_MESSAGE': {
      const { content, attachment } = action.payload;
      return {
        draft: draft === content ? '' : draft,
        file: attachment ? undefined : file,
        outgoing: [...outgoing, action.payload],
      };
    }
    case 'CHANGE_OUTGOING_MESSAGE': {
      const { id, state } = action.payload;
      const changed = outgoing.map((one) => (one.id === id ? { ...one, ...action.payload } : one));
      const arrived = state === 'arrived' && changed.find((one) => one.id === id);
      return { ...writing, outgoing: arrived ? countTwin(changed, arrived) : changed };
    }
    case 'FORGET_OUTGOING_MESSAGE':
      return { ...writing, outgoing: outgoing.filter(({ id }) => id !== action.payload) };
    default:
      return outgoing.length ? { ...writing, outgoing: followRequest(outgoing, action) } : writing;
  }
}

const { matchPending, matchFulfilled, matchRejected } = messageApi.endpoints.messages;

function threadAskedFor(action: UnknownAction): ThreadName | undefined {
  const isOfMessages = matchPending(action) || matchFulfilled(action) || matchRejected(action);
  return isOfMessages ? action.meta.arg.originalArgs : undefined;
}

const NOT_THERE = 'It isn’t in the conversation. Please try again.';

/**
 * What has arrived, though late, leaves in the moment in which the service's own record of it comes into view. A
 * gateway may have said "OK" as well: what isn't there then stays.
 */
function followRequest(
  outgoing: readonly OutgoingMessage[],
  action: UnknownAction,
): readonly OutgoingMessage[] {
  if (matchPending(action)) {
    const awaitedFrom = action.meta.requestId;
    return outgoing.map((one) => (one.state === 'arrived' ? { ...one, awaitedFrom } : one));
  }
  if (!matchFulfilled(action)) return outgoing;
  const { payload, meta } = action;
  return outgoing.reduce<readonly OutgoingMessage[]>((left, { id }) => {
    const one = left.find((it) => it.id === id) as OutgoingMessage;
    const others = left.filter((it) => it !== one);
    const isFound = findArrived(one, payload.items);
    if (one.awaitedFrom !== meta.requestId) {
      return isStuck(one) && isFound ? countTwin(others, one) : left;
    }
    if (isFound !== false) return others;
    const lost = { ...one, state: 'unknown', reason: NOT_THERE, awaitedFrom: undefined } as const;
    return left.map((it) => (it === one ? lost : it));
  }, outgoing);
}

/** Of two with the same text, one may be lost: the other one, once it's there, doesn't stand for both. */
const countTwin = (outgoing: readonly OutgoingMessage[], arrived: OutgoingMessage) =>
  outgoing.map((one) =>
    one.id !== arrived.id && one.state !== 'arrived' && isTwin(one, arrived)
      ? { ...one, twinsBefore: (one.twinsBefore ?? 0) + 1 }
      : one,
  );

type StuckMessage = OutgoingMessage & { state: 'refused' | 'unknown' };

const isStuck = (one: OutgoingMessage): one is StuckMessage =>
  one.state === 'refused' || one.state === 'unknown';

askBeforeSigningOutIf(({ conversations }) =>
  Object.values(conversations).some(
    ({ draft, file, outgoing }) =>
      draft || file || outgoing.some(({ state }) => state !== 'arrived'),
  ),
);

const getWriting = (state: RootState, thread: ThreadName): Writing =>
  state.conversations[keyOf(thread)] ?? NOTHING;

export const getMessageDraft = (state: RootState, thread: ThreadName) =>
  getWriting(state, thread).draft;

export const getMessageFile = (state: RootState, thread: ThreadName) =>
  getWriting(state, thread).file;

export const getOutgoingMessages = (state: RootState, thread: ThreadName) =>
  getWriting(state, thread).outgoing;

/** How the first of those ended that somebody has to send again, or to throw away. */
export const getStuckState = (state: RootState, thread: ThreadName) =>
  getOutgoingMessages(state, thread).find(isStuck)?.state;
