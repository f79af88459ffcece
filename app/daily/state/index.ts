import type { RootState } from 'app/foundation/state';

declare module 'app/foundation/state' {
  interface RootState {
    daily: DailyState;
  }
}

interface DailyState {
  /** Shown again at the next visit, as long as the company has it. */
  selectedConfigurationKey?: string;
}

type DailyAction = { type: 'SELECT_DAILY_CONFIGURATION'; payload: string };

export const dailyReducer = (state: DailyState = {}, { type, payload }: DailyAction): DailyState =>
  type === 'SELECT_DAILY_CONFIGURATION' ? { selectedConfigurationKey: payload } : state;

export const selectDailyConfiguration = (payload: string): DailyAction => ({
  type: 'SELECT_DAILY_CONFIGURATION',
  payload,
});

export const getSelectedDailyConfigurationKey = (state: RootState) =>
  state.daily.selectedConfigurationKey;
