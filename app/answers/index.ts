export { Answered, type Query } from './Answered';
export { hideFailure, showFailure, tellFailure, tellUntilRead } from './tellFailure';
export { useKeptFresh } from './useKeptFresh';
