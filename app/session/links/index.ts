export { followWaitingLink, handleDeepLink } from './waitingLink';
