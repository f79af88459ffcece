import type { UnknownAction } from '@reduxjs/toolkit';
import { DozaraDate, isDateText } from 'app/foundation/dates';
import type { RootState } from 'app/foundation/state';
import type { SchedulePeriodDto } from '../data/apiTypes';

export interface SchedulePeriod {
  key: string;
  startDate: DozaraDate;
  endDate: DozaraDate;
}

interface SchedulePeriods {
  /** The schedule view that they belong to. */
  scheduleViewKey?: string;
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

const getState = (state: RootState) => state.schedules.schedulePeriods;

export const getSchedulePeriods = (state: RootState) => getState(state).schedulePeriods;
/** Until a view's own periods are there, those of the view before it are still kept. */
export const hasPeriodsOfView = (state: RootState, scheduleViewKey: string | undefined) =>
  getState(state).scheduleViewKey === scheduleViewKey && getSchedulePeriods(state).length > 0;
export const getCurrentSchedulePeriod = (state: RootState) => getState(state).currentSchedulePeriod;
export const getIsSpecificDateContext = (state: RootState) => getState(state).isSpecificDateContext;

export function projectSchedulePeriods(items: readonly SchedulePeriodDto[]): SchedulePeriod[] {
  return items
    .filter(({ startDate, endDate }) => isDateText(startDate) && isDateText(endDate))
    .map(({ key, startDate, endDate }) => ({
      key,
      startDate: new DozaraDate(startDate),
      endDate: new DozaraDate(endDate),
    }));
}

/** The first one, where periods overlap. */
export function findCurrentSchedulePeriod(
  date: DozaraDate,
  periods: readonly SchedulePeriod[],
): SchedulePeriod | undefined {
  const period = periods.find(({ startDate, endDate }) =>
    date.isBetweenOrSameDayAs(startDate, endDate),
  );
  return period && { key: period.key, startDate: period.startDate, endDate: period.endDate };
}

export function setSchedulePeriods(schedulePeriods: SchedulePeriod[], scheduleViewKey?: string) {
  return { type: 'SET_SCHEDULE_PERIODS', payload: { schedulePeriods, scheduleViewKey } };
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
    case 'SET_SCHEDULE_PERIODS': {
      const { schedulePeriods, scheduleViewKey } = payload;
      const isSameView = scheduleViewKey === state.scheduleViewKey;
      const currentSchedulePeriod = isSameView ? state.currentSchedulePeriod : undefined;
      return { ...state, schedulePeriods, scheduleViewKey, currentSchedulePeriod };
    }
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
