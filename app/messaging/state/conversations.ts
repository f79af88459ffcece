import type { UnknownAction } from '@reduxjs/toolkit';
import type { FileAttachment } from 'app/attachments/state';
import type { RootState } from 'app/foundation/state';
import { messageApi } from '../data/messageApi';

export interface ThreadName {
  companyKey: string;
  messageThreadKey: number;
}

/** A message that was sent, until it is among those of the service. */
export interface UnsentMessage {
  id: string;
  /** As typed; of a file, its name in square brackets. */
  content: string;
  attachment?: Pick<FileAttachment, 'name' | 'uploadedAttachmentKey'>;
  sentAtUtc: string;
  /** The last message that was there before it. */
  lastMessageKey?: number;
  state:
    | 'sending'
    /** Has arrived, and comes with the next answer. */
    | 'sent'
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
  unsent: readonly UnsentMessage[];
}

type Conversations = Readonly<Record<string, Writing>>;

type ChangeOfUnsent = Pick<UnsentMessage, 'id'> & Partial<UnsentMessage>;

export const changeMessageDraft = (thread: ThreadName, draft: string) =>
  ({ type: 'CHANGE_MESSAGE_DRAFT', payload: draft, meta: { thread } }) as const;

/** Moves it out of the input. */
export const keepUnsentMessage = (thread: ThreadName, message: UnsentMessage) =>
  ({ type: 'KEEP_UNSENT_MESSAGE', payload: message, meta: { thread } }) as const;

export const changeUnsentMessage = (thread: ThreadName, change: ChangeOfUnsent) =>
  ({ type: 'CHANGE_UNSENT_MESSAGE', payload: change, meta: { thread } }) as const;

export const forgetUnsentMessage = (thread: ThreadName, id: string) =>
  ({ type: 'FORGET_UNSENT_MESSAGE', payload: id, meta: { thread } }) as const;

type WritingAction = ReturnType<
  | typeof changeMessageDraft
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
  const { draft, unsent } = writing;
  switch (action.type) {
    case 'CHANGE_MESSAGE_DRAFT':
      return { draft: action.payload, unsent };
    case 'KEEP_UNSENT_MESSAGE':
      return {
        draft: draft === action.payload.content ? '' : draft,
        unsent: [...unsent, action.payload],
      };
    case 'CHANGE_UNSENT_MESSAGE':
      return {
        draft,
        unsent: unsent.map((one) =>
          one.id === action.payload.id ? { ...one, ...action.payload } : one,
        ),
      };
    case 'FORGET_UNSENT_MESSAGE':
      return { draft, unsent: unsent.filter(({ id }) => id !== action.payload) };
    default:
      return unsent.length ? { draft, unsent: followRequest(unsent, action) } : writing;
  }
}

const { matchPending, matchFulfilled, matchRejected } = messageApi.endpoints.messages;

function threadAskedFor(action: UnknownAction): ThreadName | undefined {
  const isOfMessages = matchPending(action) || matchFulfilled(action) || matchRejected(action);
  return isOfMessages ? action.meta.arg.originalArgs : undefined;
}

/** What has arrived leaves in the moment in which the service's own record of it comes into view. */
function followRequest(unsent: readonly UnsentMessage[], action: UnknownAction): UnsentMessage[] {
  if (matchPending(action)) {
    const awaitedFrom = action.meta.requestId;
    return unsent.map((one) => (one.state === 'sent' ? { ...one, awaitedFrom } : one));
  }
  if (!matchFulfilled(action)) return [...unsent];
  const { requestId } = action.meta;
  return unsent.filter(({ awaitedFrom }) => awaitedFrom !== requestId);
}

const getWriting = (state: RootState, thread: ThreadName): Writing =>
  state.conversations[keyOf(thread)] ?? NOTHING;

export const getMessageDraft = (state: RootState, thread: ThreadName) =>
  getWriting(state, thread).draft;

export const getUnsentMessages = (state: RootState, thread: ThreadName) =>
  getWriting(state, thread).unsent;
