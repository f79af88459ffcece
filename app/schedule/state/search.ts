import type { UnknownAction } from '@reduxjs/toolkit';

export interface ScheduleSearch {
  isVisible: boolean;
  searchText?: string;
  isDailyScheduleSearchVisible: boolean;
  dailySearchText?: string;
}

export const initialScheduleSearch: ScheduleSearch = {
  isVisible: false,
  isDailyScheduleSearchVisible: false,
};

// biome-ignore lint/suspicious/noExplicitAny: each action type has its own payload
type SearchAction = UnknownAction & { payload?: any };

export function scheduleSearchReducer(
  state: ScheduleSearch = initialScheduleSearch,
  { type, payload }: SearchAction,
): ScheduleSearch {
  switch (type) {
    case 'TOGGLE_SCHEDULE_SEARCH_VISIBLE':
      return { ...state, isVisible: !state.isVisible };
    case 'CLEAR_SCHEDULE_SEARCH':
      return { ...state, searchText: undefined };
    case 'SET_SCHEDULE_SEARCH':
      return { ...state, searchText: payload.searchText };
    case 'TOGGLE_DAILY_SCHEDULE_SEARCH_VISIBLE':
      return { ...state, isDailyScheduleSearchVisible: !state.isDailyScheduleSearchVisible };
    case 'CLEAR_DAILY_SCHEDULE_SEARCH':
      return { ...state, dailySearchText: undefined };
    case 'SET_DAILY_SCHEDULE_SEARCH':
      return { ...state, dailySearchText: payload.dailySearchText };
    default:
      return state;
  }
}
