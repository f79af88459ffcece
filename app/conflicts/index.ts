export { buildValidationMessageHtml, type ConflictSubjects } from './buildConflictMessage';
export { ConflictMessage, ConflictMessageView } from './ConflictMessage';
