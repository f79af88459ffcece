import { neverCaptured } from 'app/session/navigation/screens';
import { Messages } from './chat/screens';
import { ComposeMessageBody } from './compose/screens';
import {
  MessageThreadDetails,
  MessageThreads,
  NotificationCenterMessageThreads,
} from './threads/screens';

export const threadScreens = { MessageThreads, Messages, MessageThreadDetails };

/** The same for the notification center, where people read their messages. */
export const threadListScreens = { NotificationCenterMessageThreads };
export const notifiedThreadScreens = {
  NotificationCenterMessages: neverCaptured(Messages),
  MessageThreadDetails,
};

/** For both of them. */
export { composeScreens } from './compose/screens';

/** Lent under the name of the stack: a message to the person of an entry. */
export const messageToStaffScreens = { ComposeMessageBody };
