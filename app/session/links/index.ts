export { userHasNoAccessToTimeTab } from './openTarget';
export { type PushNotificationData, pushNotificationRoutes } from './pushNotificationRoutes';
export { followWaitingLink, isLinkWaiting, keepLaunchLink, keepLink } from './waitingLink';
