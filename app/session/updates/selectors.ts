import type { RootState } from 'app/foundation/state';

export const getDisableAppUpdatePrompts = (state: RootState) =>
  state.appInfo.disableAppUpdatePrompts;
export const getProfilerData = (state: RootState) => state.appInfo.profilerData;
