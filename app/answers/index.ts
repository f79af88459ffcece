export { type Act, ActButtons } from './ActButtons';
export { Answered, type Query } from './Answered';
export { ChoicePage, type ChoicePageProps } from './choosing/ChoicePage';
export type { Choice } from './choosing/ChoiceRow';
export { ThisRecord } from './ThisRecord';
export { hideFailure, showFailure, tellFailure, tellUntilRead } from './tellFailure';
export { useKeptFresh } from './useKeptFresh';
export { useUndoable } from './useUndoable';
