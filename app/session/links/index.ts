export { followWaitingLink, keepLink } from './waitingLink';
