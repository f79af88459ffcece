export { Answered, type Query } from './Answered';
export { tellFailure, tellUntilRead } from './tellFailure';
export { useKeptFresh } from './useKeptFresh';
