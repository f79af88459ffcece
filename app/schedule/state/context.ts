import type { UnknownAction } from '@reduxjs/toolkit';
import { type DozaraDate, getToday } from 'app/foundation/dates';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import type { HomeChoices } from './homeSchedule';
import { type ScheduleViewType, ScheduleViewTypes } from './scheduleViews';

/** What changed the selected date: lists don't scroll to a date that they reported themselves. */
export enum ScheduleDateUpdateSource {
  HorizontalDatePickerTap = 0,
  HorizontalDatePickerScroll = 1,
  DatePickerHeader = 2,
  ListView = 3,
  CalendarViewTap = 4,
  CalendarViewSwipe = 5,
  StaffTargetPeriodChange = 6,
  SnapToToday = 7,
  HybridDatePickerChange = 8,
}

export interface ScheduleContext {
  selectedDate: DozaraDate;
  scheduleDateUpdateSource?: ScheduleDateUpdateSource;
  scheduleMode: ScheduleModeType;
  scheduleViewType: ScheduleViewType;
  /** The fetch key of the schedule on screen. */
  scheduleContextType?: string;
  homeTabScheduleMode: ScheduleModeType;
  /** Missing until the phone's storage has answered. */
  homeChoices?: HomeChoices;
}

/** Made anew each time: a phone keeps the app alive for days, and a schedule opens on today. */
export function createScheduleContext(): ScheduleContext {
  return {
    selectedDate: getToday(),
    scheduleMode: ScheduleModeType.List,
    scheduleViewType: ScheduleViewTypes.CurrentUser,
    homeTabScheduleMode: ScheduleModeType.List,
  };
}

export function setSelectedScheduleDate(
  selectedDate: DozaraDate,
  scheduleDateUpdateSource?: ScheduleDateUpdateSource,
) {
  return {
    type: 'SET_SELECTED_SCHEDULE_DATE',
    payload: { selectedDate, scheduleDateUpdateSource },
  };
}

export function setScheduleMode(scheduleMode: ScheduleModeType) {
  return { type: 'SET_SCHEDULE_MODE', payload: { scheduleMode } };
}

export function setHomeScheduleMode(scheduleMode: ScheduleModeType) {
  return { type: 'SET_HOME_SCHEDULE_MODE', payload: { scheduleMode } };
}

export function toggleScheduleMode() {
  return { type: 'TOGGLE_SCHEDULE_MODE', payload: {} };
}

export function toggleHomeScheduleMode() {
  return { type: 'TOGGLE_HOME_SCHEDULE_MODE', payload: {} };
}

export function setSelectedScheduleViewType(scheduleViewType: ScheduleViewType) {
  return { type: 'SET_SELECTED_SCHEDULE_VIEW_TYPE', payload: { scheduleViewType } };
}

export function setScheduleContextType(scheduleContextType: string | undefined) {
  return { type: 'SET_SCHEDULE_CONTEXT_TYPE', payload: { scheduleContextType } };
}

export function setHomeChoices(homeChoices: HomeChoices) {
  return { type: 'SET_HOME_CHOICES', payload: { homeChoices } };
}

// biome-ignore lint/suspicious/noExplicitAny: each action type has its own payload
type ContextAction = UnknownAction & { payload?: any };

export function scheduleContextReducer(
  state: ScheduleContext = createScheduleContext(),
  { type, payload }: ContextAction,
): ScheduleContext {
  switch (type) {
    case 'SET_SELECTED_SCHEDULE_DATE': {
      const { selectedDate, scheduleDateUpdateSource } = payload;
      return { ...state, selectedDate, scheduleDateUpdateSource };
    }
    case 'TOGGLE_SCHEDULE_MODE':
      return { ...state, scheduleMode: otherMode(state.scheduleMode) };
    case 'TOGGLE_HOME_SCHEDULE_MODE':
      return { ...state, homeTabScheduleMode: otherMode(state.homeTabScheduleMode) };
    case 'SET_SCHEDULE_MODE':
      return { ...state, scheduleMode: payload.scheduleMode };
    case 'SET_HOME_SCHEDULE_MODE':
      return { ...state, homeTabScheduleMode: payload.scheduleMode };
    case 'SET_SELECTED_SCHEDULE_VIEW_TYPE':
      return { ...state, scheduleViewType: payload.scheduleViewType };
    case 'SET_SCHEDULE_CONTEXT_TYPE':
      return { ...state, scheduleContextType: payload.scheduleContextType };
    case 'SET_HOME_CHOICES':
      return { ...state, homeChoices: payload.homeChoices };
    default:
      return state;
  }
}

function otherMode(mode: ScheduleModeType): ScheduleModeType {
  return mode === ScheduleModeType.List ? ScheduleModeType.Month : ScheduleModeType.List;
}
