import { comingDetails, comingPage, neverCaptured } from 'app/session/navigation/screens';

export const MessageThreads = comingPage('Messaging', 'comments');
export const MessageThreadDetails = comingDetails('Details');

/** The same list where people read their messages. */
export const NotificationCenterMessageThreads = neverCaptured(
  comingPage('Notification Center', 'comments'),
);
