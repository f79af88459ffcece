import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey, type ScheduleModeType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';

const getContext = (state: RootState) => state.schedules.context;

export const getScheduleContextDate = (state: RootState) => getContext(state).selectedDate;
export const getSelectedDateChangeTrigger = (state: RootState) =>
  getContext(state).scheduleDateUpdateSource;
export const getScheduleMode = (state: RootState) => getContext(state).scheduleMode;
export const getHomeTabScheduleMode = (state: RootState) => getContext(state).homeTabScheduleMode;
export const getScheduleViewType = (state: RootState) => getContext(state).scheduleViewType;
export const getHomeChoices = (state: RootState) => getContext(state).homeChoices;
export const getScheduleContextType = (state: RootState) => getContext(state).scheduleContextType;

/** Home has a mode of its own once people can choose what it opens with. */
export function getEffectiveScheduleMode(state: RootState, isHomeTab: boolean): ScheduleModeType {
  return isHomeTab && isFeatureEnabled(state, FeatureKey.MobileDefaultScheduleSettings)
    ? getHomeTabScheduleMode(state)
    : getScheduleMode(state);
}
