export { type PushNotificationData, pushNotificationRoutes } from './pushNotificationRoutes';
export { followWaitingLink, keepLink } from './waitingLink';
