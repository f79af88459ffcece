import type { UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from 'app/foundation/state';

interface ScheduleSearch {
  /** The schedule that is searched. */
  owner?: string;
  isVisible: boolean;
  searchText?: string;
  /** The page that searches the operating day. */
  dailySearchOwner?: string;
  isDailyScheduleSearchVisible: boolean;
  dailySearchText?: string;
}

export const initialScheduleSearch: ScheduleSearch = {
  isVisible: false,
  isDailyScheduleSearchVisible: false,
};

const getSearch = (state: RootState) => state.schedules.search;

export const getSearchOwner = (state: RootState) => getSearch(state).owner;
export const getScheduleSearchText = (state: RootState) => getSearch(state).searchText ?? '';
export const getDailyScheduleSearchText = (state: RootState) =>
  getSearch(state).dailySearchText ?? '';
export const isStaffScheduleSearchVisible = (state: RootState) => getSearch(state).isVisible;
export const isDailyScheduleSearchVisible = (state: RootState) =>
  getSearch(state).isDailyScheduleSearchVisible;

export function setScheduleSearch(searchText: string) {
  return { type: 'SET_SCHEDULE_SEARCH', payload: { searchText } };
}

export function clearScheduleSearch() {
  return { type: 'CLEAR_SCHEDULE_SEARCH', payload: {} };
}

export function toggleScheduleSearchVisible() {
  return { type: 'TOGGLE_SCHEDULE_SEARCH_VISIBLE', payload: {} };
}

/** What was typed for another schedule is gone. */
export function searchInSchedule(owner: string) {
  return { type: 'SEARCH_IN_SCHEDULE', payload: { owner } };
}

/** The same for the operating day, each time that its page is opened anew. */
export function searchInDailySchedule(owner: string) {
  return { type: 'SEARCH_IN_DAILY_SCHEDULE', payload: { owner } };
}

export function setDailyScheduleSearch(dailySearchText: string) {
  return { type: 'SET_DAILY_SCHEDULE_SEARCH', payload: { dailySearchText } };
}

export function clearDailyScheduleSearch() {
  return { type: 'CLEAR_DAILY_SCHEDULE_SEARCH', payload: {} };
}

export function toggleDailyScheduleSearchVisible() {
  return { type: 'TOGGLE_DAILY_SCHEDULE_SEARCH_VISIBLE', payload: {} };
}

// biome-ignore lint/suspicious/noExplicitAny: each action type has its own payload
type SearchAction = UnknownAction & { payload?: any };

export function scheduleSearchReducer(
  state: ScheduleSearch = initialScheduleSearch,
  { type, payload }: SearchAction,
): ScheduleSearch {
  switch (type) {
    case 'SEARCH_IN_SCHEDULE':
      return { ...state, owner: payload.owner, isVisible: false, searchText: undefined };
    case 'TOGGLE_SCHEDULE_SEARCH_VISIBLE':
      return { ...state, isVisible: !state.isVisible };
    case 'CLEAR_SCHEDULE_SEARCH':
      return { ...state, searchText: undefined };
    case 'SET_SCHEDULE_SEARCH':
      return { ...state, searchText: payload.searchText };
    case 'SEARCH_IN_DAILY_SCHEDULE':
      if (payload.owner === state.dailySearchOwner) return state;
      return {
        ...state,
        dailySearchOwner: payload.owner,
        isDailyScheduleSearchVisible: false,
        dailySearchText: undefined,
      };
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
