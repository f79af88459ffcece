export { setDisableAppUpdatePrompts, toggleUpdatePrompts } from './actions';
export { openDozaraInAppStore } from './appStore';
export { checkForUpdates } from './checkForUpdates';
export { appInfoReducer } from './slice';
