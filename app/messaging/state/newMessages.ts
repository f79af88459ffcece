import type { FileAttachment } from 'app/attachments/state';
import type { AppThunk, RootState } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { askBeforeSigningOutIf } from 'app/session/entrance/state';
import { omit } from 'es-toolkit/object';
import type { MessageRecipient } from '../data/records';
import { followUpload } from './followUpload';

declare module 'app/foundation/state' {
  interface RootState {
    newMessages: NewMessages;
  }
}

/** The first message of a thread, until it was sent or thrown away. */
export interface NewMessageDraft {
  recipients: readonly MessageRecipient[];
  /** Undefined until somebody writes one. */
  subject?: string;
  content: string;
  /** Goes in place of the text. */
  file?: FileAttachment;
  /** "asked": not before the person has said that the message names no patient. */
  emailCopy?: 'asked' | 'accepted';
  isSending?: boolean;
  /** Nobody can say what became of the last try. */
  isMaybeSent?: boolean;
  /** What was sent without success. It may arrive late. */
  unanswered?: UnansweredMessage;
}

export interface NewMessage {
  userKeys: string[];
  groupKeys: string[];
  /** The `tagKey` of each. */
  staffTagKeys: number[];
  subject?: string;
  /** Not sent where a file goes. */
  content?: string;
  attachment?: Pick<FileAttachment, 'name' | 'uploadedAttachmentKey'>;
  sendAsEmail: boolean;
}

export interface UnansweredMessage {
  /** The same for each try. */
  id: string;
  message: NewMessage;
  threadsBefore?: KnownThreads;
}

/** By which a thread that has begun since is told from one that no page has shown yet. */
export interface KnownThreads {
  newestKey: number;
  latestSending: number;
  /** How many couldn't be shown. */
  missing: number;
}

type NewMessages = Readonly<Record<string, NewMessageDraft>>;

/** A company has one message to whom one chooses, and one to each person whose shift leads to it. */
export const newMessageName = (companyKey: string, recipients: readonly MessageRecipient[] = []) =>
  [companyKey, ...recipients.map(({ key }) => key)].join(' ');

export const changeNewMessage = (name: string, change: Partial<NewMessageDraft>) =>
  ({ type: 'CHANGE_NEW_MESSAGE', payload: change, meta: { name } }) as const;

/** It was sent, or thrown away. */
export const forgetNewMessage = (name: string) =>
  ({ type: 'FORGET_NEW_MESSAGE', meta: { name } }) as const;

type NewMessageAction = ReturnType<typeof changeNewMessage | typeof forgetNewMessage>;

const NOTHING: NewMessageDraft = { recipients: [], content: '' };

/** Whom it goes to alone is no message yet. */
export const isWritten = ({ subject, content, file }: NewMessageDraft) =>
  Boolean(subject || content || file);

askBeforeSigningOutIf(({ newMessages }) => Object.values(newMessages).some(isWritten));

/** A person takes this along into another company: it's there again when they come back. */
export function newMessagesReducer(state: NewMessages = {}, action: NewMessageAction): NewMessages {
  switch (action.type) {
    case 'CHANGE_NEW_MESSAGE': {
      const { name } = action.meta;
      return { ...state, [name]: { ...NOTHING, ...state[name], ...action.payload } };
    }
    case 'FORGET_NEW_MESSAGE':
      return omit(state, [action.meta.name]);
    default:
      return state;
  }
}

export const getNewMessage = (state: RootState, name: string): NewMessageDraft =>
  state.newMessages[name] ?? NOTHING;

/** To whom the message goes that one chooses the recipients of. */
export const getSelectedContacts = (state: RootState) =>
  getNewMessage(state, getSelectedCompanyKey(state) ?? '').recipients;

/** Goes on with what was written. Whom somebody only chose, and left, gets no later message. */
export const beginNewMessage = (): AppThunk => (dispatch, getState) => {
  const name = newMessageName(getSelectedCompanyKey(getState()) ?? '');
  if (!isWritten(getNewMessage(getState(), name))) dispatch(forgetNewMessage(name));
};

export const setSelectedContacts =
  (recipients: readonly MessageRecipient[]): AppThunk =>
  (dispatch, getState) => {
    const companyKey = getSelectedCompanyKey(getState());
    if (companyKey) dispatch(changeNewMessage(newMessageName(companyKey), { recipients }));
  };

export const keepFileState =
  (name: string, changed: FileAttachment): AppThunk =>
  (dispatch, getState) => {
    const held = getNewMessage(getState(), name).file;
    const file = followUpload(held, changed);
    if (file !== held) dispatch(changeNewMessage(name, { file }));
  };
