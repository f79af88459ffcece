import { hideFailure, showFailure, tellDone, type useScreenQuestion } from 'app/answers';
import type { AppThunk, RootState } from 'app/foundation/state';
import { back, navigationSelectors } from 'app/session/place';
import { beginAct, within } from 'app/session/server';
import { Keyboard } from 'react-native';
import { navigateToMessageThread } from '../navigateToMessageThread';
import { createMessage } from '../sending/createMessage';
import { MaxRecipients, MessageRecipientsExceededWarning } from '../sending/recipientLimit';
import {
  changeMessageDraft,
  changeNewMessage,
  forgetNewMessage,
  getNewMessage,
  isRecipientFilteringEnabled,
  type MessageRecipient,
  type NewMessage,
} from '../state';
import { canSend, toNewMessage } from './messageRules';

interface NewMessageScreen {
  companyKey: string;
  /** Of the message. */
  name: string;
  recipients: readonly MessageRecipient[];
  routeKey: string;
  /** Of the page on which the recipients were chosen, if there is one. */
  composeKey?: string;
  ask: ReturnType<typeof useScreenQuestion>;
}

const NOT_SENT = 'Your message has not been sent.';

/** Closes the screen once the message has arrived. Until then everything stays as it is. */
export const sendNewMessage =
  (screen: NewMessageScreen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { companyKey, name, recipients, ask } = screen;
    const draft = getNewMessage(getState(), name);
    if (!canSend(draft, recipients)) return;
    Keyboard.dismiss();
    const message = toNewMessage(draft, recipients);
    if (message.userKeys.length > MaxRecipients.MaxRecipients) {
      MessageRecipientsExceededWarning(true);
      return;
    }
    if (message.attachment && message.content && !(await mayFileGoAlone(ask))) return;
    // Sent or changed while the question was open.
    if (getNewMessage(getState(), name) !== draft) return;

    const messageThreadKey = await dispatch(deliver(screen, message));
    if (messageThreadKey === undefined) return;
    if (message.attachment && message.content) {
      dispatch(changeMessageDraft({ companyKey, messageThreadKey }, draft.content));
    }
    dispatch(leave(screen, messageThreadKey));
  };

const mayFileGoAlone = (ask: NewMessageScreen['ask']) =>
  ask(
    'Send File Without Text?',
    'A file is sent by itself. Your text will wait in the new conversation until you send it.',
    { okLabel: 'Send File' },
  );

/** Gives the key of the new thread. */
const deliver =
  (
    { companyKey, name }: NewMessageScreen,
    message: NewMessage,
  ): AppThunk<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    const draft = getNewMessage(getState(), name);
    if (draft.isSending) return undefined;
    hideFailure(NOT_SENT);
    dispatch(changeNewMessage(name, { isSending: true, isMaybeSent: false }));
    const act = beginAct();
    const outcome = await within(act, () =>
      dispatch(createMessage(companyKey, message, draft.unanswered)),
    ).finally(() => dispatch(changeNewMessage(name, { isSending: false })));
    if (outcome.end !== 'done') {
      const { end, unanswered } = outcome;
      dispatch(changeNewMessage(name, { unanswered, isMaybeSent: end === 'unknown' }));
      showFailure(NOT_SENT, outcome);
      return undefined;
    }
    dispatch(forgetNewMessage(name));
    if (isRecipientFilteringEnabled(getState())) {
      tellDone('Success! Your message has been successfully sent.', act);
    }
    return outcome.answer?.MessageThreadKey;
  };

/** Back to the list of threads, which has the new one on top; from a shift on to the new thread. */
const leave =
  ({ routeKey, composeKey }: NewMessageScreen, messageThreadKey: number): AppThunk =>
  (dispatch, getState) => {
    const wasInFront = isInFront(getState(), routeKey);
    dispatch(back({ key: composeKey ?? routeKey }));
    if (!composeKey && wasInFront) dispatch(navigateToMessageThread(messageThreadKey));
  };

const isInFront = (state: RootState, routeKey: string) =>
  navigationSelectors.getCurrentNavRoute(state)?.key === routeKey;
