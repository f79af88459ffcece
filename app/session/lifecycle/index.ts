export { useAppEventHandlers } from './appEventHandlers';
export { useAppStateHandler } from './appStateHandler';
export { checkPin } from './checkPin';
export { useUncoverOnceDrawn } from './cover';
export { whileDocumentPickerIsOpen } from './documentPicker';
export { handleOIDCLoginComplete, onLoginComplete } from './enterApp';
export { withLifecycleLock } from './lock';
export { resumeApplication } from './resume';
export { initializeApplication } from './start';
