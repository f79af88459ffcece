export { ConflictMessage, ConflictMessageView } from './ConflictMessage';
export {
  buildMessageNodesFromData,
  buildValidationMessageHtml,
  type ConflictSubjects,
} from './conflictMessage';
export * from './state';
