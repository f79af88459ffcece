import type { UnknownAction } from '@reduxjs/toolkit';
import type { FileAttachment } from 'app/attachments/state';
import type { RootState } from 'app/foundation/state';
import { askBeforeSigningOutIf } from 'app/session/entrance/state';
import { findArrived, type SentMessage } from '../data/findArrived';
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
export interface UnsentMessage extends SentMessage {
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
  /** The request whose answer will hold it. */
  awaitedFrom?: string;
}

/** What a person has written in one thread, and nobody else has seen yet. */
interface Writing {
  /** As typed. */
  draft: string;
  /** Goes in place of a text. */
  file?: FileAttachment;
  unsent: readonly UnsentMessage[];
}

type Conversations = Readonly<Record<string, Writing>>;

type ChangeOfUnsent = Pick<UnsentMessage, 'id'> & Partial<UnsentMessage>;

export const changeMessageDraft = (thread: ThreadName, draft: string) =>
  ({ type: 'CHANGE_MESSAGE_DRAFT', payload: draft, meta: { thread } }) as const;

export const changeMessageFile = (thread: ThreadName, file: FileAttachment | undefined) =>
  ({ type: 'CHANGE_MESSAGE_FILE', payload: file, meta: { thread } }) as const;

/** Moves it out of the input. */
export const keepUnsentMessage = (thread: ThreadName, message: UnsentMessage) =>
  ({ type: 'KEEP_UNSENT_MESSAGE', payload: message, meta: { thread } }) as const;

export const changeUnsentMessage = (thread: ThreadName, change: ChangeOfUnsent) =>
  ({ type: 'CHANGE_UNSENT_MESSAGE', payload: change, meta: { thread } }) as const;

export const forgetUnsentMessage = (thread: ThreadName, id: string) =>
  ({ type: 'FORGET_UNSENT_MESSAGE', payload: id, meta: { thread } }) as const;

type WritingAction = ReturnType<
  | typeof changeMessageDraft
  | typeof changeMessageFile
  | typeof keepUnsentMessage
  | typeof changeUnsentMessage
  | typeof forgetUnsentMessage
>;

const NOTHING: Writing = { draft: '', unsent: [] };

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
  const { draft, file, unsent } = writing;
  switch (action.type) {
    case 'CHANGE_MESSAGE_DRAFT':
      return { ...writing, draft: action.payload };
    case 'CHANGE_MESSAGE_FILE':
      return { ...writing, file: action.payload && followUpload(file, action.payload) };
    case 'KEEP_UNSENT_MESSAGE': {
      const { content, attachment } = action.payload;
      return {
        draft: draft === content ? '' : draft,
        file: attachment ? undefined : file,
        unsent: [...unsent, action.payload],
      };
    }
    case 'CHANGE_UNSENT_MESSAGE':
      return {
        ...writing,
        unsent: unsent.map((one) =>
          one.id === action.payload.id ? { ...one, ...action.payload } : one,
        ),
      };
    case 'FORGET_UNSENT_MESSAGE':
      return { ...writing, unsent: unsent.filter(({ id }) => id !== action.payload) };
    default:
      return unsent.length ? { ...writing, unsent: followRequest(unsent, action) } : writing;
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
  unsent: readonly UnsentMessage[],
  action: UnknownAction,
): readonly UnsentMessage[] {
  if (matchPending(action)) {
    const awaitedFrom = action.meta.requestId;
    return unsent.map((one) => (one.state === 'arrived' ? { ...one, awaitedFrom } : one));
  }
  if (!matchFulfilled(action)) return unsent;
  return unsent.flatMap((one) => {
    if (one.awaitedFrom !== action.meta.requestId) {
      return isStuck(one) && findArrived(one, action.payload.items) ? [] : [one];
    }
    if (findArrived(one, action.payload.items) !== false) return [];
    return [{ ...one, state: 'unknown', reason: NOT_THERE, awaitedFrom: undefined }];
  });
}

type StuckMessage = UnsentMessage & { state: 'refused' | 'unknown' };

const isStuck = (one: UnsentMessage): one is StuckMessage =>
  one.state === 'refused' || one.state === 'unknown';

askBeforeSigningOutIf(({ conversations }) =>
  Object.values(conversations).some(({ unsent }) =>
    unsent.some(({ state }) => state !== 'arrived'),
  ),
);

const getWriting = (state: RootState, thread: ThreadName): Writing =>
  state.conversations[keyOf(thread)] ?? NOTHING;

export const getMessageDraft = (state: RootState, thread: ThreadName) =>
  getWriting(state, thread).draft;

export const getMessageFile = (state: RootState, thread: ThreadName) =>
  getWriting(state, thread).file;

export const getUnsentMessages = (state: RootState, thread: ThreadName) =>
  getWriting(state, thread).unsent;

/** How the first of those ended that somebody has to send again, or to throw away. */
export const getStuckState = (state: RootState, thread: ThreadName) =>
  getUnsentMessages(state, thread).find(isStuck)?.state;
