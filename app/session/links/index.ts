export { userHasNoAccessToTimeTab } from './openTarget';
export { pushNotificationRoutes } from './pushNotificationRoutes';
export { followWaitingLink, keepLaunchLink, keepLink } from './waitingLink';
