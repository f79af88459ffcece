export { userHasNoAccessToTimeTab } from './openTarget';
export { type PushNotificationData, pushNotificationRoutes } from './pushNotificationRoutes';
export { followWaitingLink, keepLaunchLink, keepLink } from './waitingLink';
