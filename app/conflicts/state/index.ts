export * from './conflictReason';
export * from './conflictTypes';
