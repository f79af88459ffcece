export { followLateLink, followWaitingLink, handleDeepLink } from './waitingLink';
