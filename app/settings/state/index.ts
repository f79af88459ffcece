export * from './contactDraft';
