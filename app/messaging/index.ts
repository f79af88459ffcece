export { MessageThreadsList } from './threads/MessageThreadsList';
