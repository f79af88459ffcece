import type { UnknownAction } from '@reduxjs/toolkit';
import type { DozaraDate } from 'app/foundation/dates';

export interface SchedulePeriod {
  key: string;
  startDate: DozaraDate;
  endDate: DozaraDate;
}

export interface SchedulePeriods {
  schedulePeriods: SchedulePeriod[];
  /** The one that holds the selected date. */
  currentSchedulePeriod?: SchedulePeriod;
  /** True once a day was picked rather than a period. */
  isSpecificDateContext: boolean;
}

export const initialSchedulePeriods: SchedulePeriods = {
  schedulePeriods: [],
  isSpecificDateContext: false,
};

export function setSchedulePeriods(schedulePeriods: SchedulePeriod[]) {
  return { type: 'SET_SCHEDULE_PERIODS', payload: { schedulePeriods } };
}

export function setCurrentSchedulePeriod(currentSchedulePeriod: SchedulePeriod | undefined) {
  return { type: 'SET_CURRENT_SCHEDULE_PERIOD', payload: { currentSchedulePeriod } };
}

export function setIsSpecificDateContext(isSpecificDateContext: boolean) {
  return { type: 'SET_IS_SPECIFIC_DATE_CONTEXT', payload: { isSpecificDateContext } };
}

export function resetIsSpecificDateContext() {
  return { type: 'RESET_IS_SPECIFIC_DATE_CONTEXT' };
}

// biome-ignore lint/suspicious/noExplicitAny: each action type has its own payload
type PeriodsAction = UnknownAction & { payload?: any };

export function schedulePeriodsReducer(
  state: SchedulePeriods = initialSchedulePeriods,
  { type, payload }: PeriodsAction,
): SchedulePeriods {
  switch (type) {
    case 'SET_SCHEDULE_PERIODS':
      return { ...state, schedulePeriods: payload.schedulePeriods };
    case 'SET_CURRENT_SCHEDULE_PERIOD':
      return { ...state, currentSchedulePeriod: payload.currentSchedulePeriod };
    case 'SET_IS_SPECIFIC_DATE_CONTEXT':
      return { ...state, isSpecificDateContext: payload.isSpecificDateContext };
    case 'RESET_IS_SPECIFIC_DATE_CONTEXT':
      return { ...state, isSpecificDateContext: false };
    default:
      return state;
  }
}
