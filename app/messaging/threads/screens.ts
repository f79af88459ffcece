import { lazy, neverCaptured } from 'app/session/navigation/screens';

export const MessageThreads = lazy(() => import('./MessageThreads'), 'MessageThreads');
export const MessageThreadDetails = lazy(
  () => import('./MessageThreadDetails'),
  'MessageThreadDetails',
);

/** The same list where people read their messages. */
export const NotificationCenterMessageThreads = neverCaptured(
  lazy(() => import('./NotificationCenterMessageThreads'), 'NotificationCenterMessageThreads'),
);
