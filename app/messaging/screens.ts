import { comingDetails, comingPage, neverCaptured } from 'app/session/navigation/screens';

const Messages = comingDetails('Messages');
const MessageThreadDetails = comingDetails('Details');
const ComposeMessageBody = comingDetails('New Message');

export const threadScreens = {
  MessageThreads: comingPage('Messaging', 'comments'),
  Messages,
  MessageThreadDetails,
};

/** The same for the notification center, where people read their messages. */
export const threadListScreens = {
  NotificationCenterMessageThreads: neverCaptured(comingPage('Notification Center', 'comments')),
};
export const notifiedThreadScreens = {
  NotificationCenterMessages: neverCaptured(Messages),
  MessageThreadDetails,
};

/** For both of them. */
export const composeScreens = {
  ComposeMessageContacts: comingDetails('New Message'),
  ComposeMessageBody,
  FilterContactTags: comingDetails('Filter Contacts'),
  SelectedRecipients: comingDetails('Recipients'),
};

/** Lent under the name of the stack: a message to the person of an entry. */
export const messageToStaffScreens = { ComposeMessageBody };
