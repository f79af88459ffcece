export { setDisableAppUpdatePrompts, toggleUpdatePrompts } from './actions';
export { openDozaraInAppStore } from './appStore';
export { checkForUpdates, updatePromptAnswered } from './checkForUpdates';
export { appInfoReducer } from './slice';
