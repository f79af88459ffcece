export * from './fileTypeHelpers';
export * from './types';
