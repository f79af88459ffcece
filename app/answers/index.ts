export { type Act, ActButtons } from './ActButtons';
export { Answered, type Query } from './Answered';
export { formatNote } from './formatNote';
export { hideFailure, showFailure, tellFailure, tellUntilRead } from './tellFailure';
export { useKeptFresh } from './useKeptFresh';
