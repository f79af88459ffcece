export {
  fetchDisableAppUpdatePrompts,
  setProfilerData,
  toggleUpdatePrompts,
} from './actions';
export { openDozaraInAppStore } from './appStore';
export { checkForUpdates, updatePromptAnswered } from './checkForUpdates';
export { offerNewReleases } from './offerNewRelease';
export { getDisableAppUpdatePrompts, getProfilerData } from './selectors';
export { appInfoReducer } from './slice';
