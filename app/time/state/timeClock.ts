import type { RootState } from 'app/foundation/state';
import { AT_REST, type ClockState, type PunchAct } from './clockMachine';
import type { PunchEditing } from './editTimePunch';

declare module 'app/foundation/state' {
  interface RootState {
    timeClock: TimeClockState;
  }
}

/** Whoever chooses something for a punch: what one of them chose is none of the others' business. */
export type PunchForm = 'clockIn' | 'clockOut' | PunchEditing;

/** What is chosen on pages of their own. Clocking in and transferring share theirs. */
export interface SelectedKeys {
  selectedTaskKey?: string;
  selectedLocationKey?: string;
  selectedScheduleEntryKey?: string;
  selectedMealBreakOverrideKey?: number | string;
}

interface TimeClockState {
  selected: Readonly<Partial<Record<PunchForm, SelectedKeys>>>;
  /** On its way to the service. No other punch is sent before its answer, whoever wants to. */
  sending?: { act: PunchAct; id: number };
  /** The bar's: pages that cover Home take the bar away, and what it began goes on. */
  clock: ClockState;
}

type TimeClockAction =
  | { type: 'SET_SELECTED_PUNCH_KEYS'; payload: SelectedKeys; meta: { form: PunchForm } }
  | { type: 'CLEAR_SELECTED_PUNCH_KEYS'; meta: { form: PunchForm } }
  | { type: 'PUNCH_SENT'; payload: { act: PunchAct; id: number } }
  | { type: 'PUNCH_ANSWERED'; payload: { id: number } }
  | { type: 'TIME_CLOCK_MOVED'; payload: ClockState };

const initialState: TimeClockState = { selected: {}, clock: AT_REST };

export function timeClockReducer(state = initialState, action: TimeClockAction): TimeClockState {
  switch (action.type) {
    case 'SET_SELECTED_PUNCH_KEYS': {
      const { form } = action.meta;
      const keys = { ...state.selected[form], ...action.payload };
      return { ...state, selected: { ...state.selected, [form]: keys } };
    }
    case 'CLEAR_SELECTED_PUNCH_KEYS':
      return { ...state, selected: { ...state.selected, [action.meta.form]: undefined } };
    case 'PUNCH_SENT':
      return { ...state, sending: action.payload };
    case 'PUNCH_ANSWERED':
      // That of a company which was left may be answered late.
      return state.sending?.id === action.payload.id ? { ...state, sending: undefined } : state;
    case 'TIME_CLOCK_MOVED':
      return { ...state, clock: action.payload };
    default:
      return state;
  }
}

/** Changes what is given, and leaves the rest as it is. */
export const setSelectedKeys = (form: PunchForm, payload: SelectedKeys): TimeClockAction => ({
  type: 'SET_SELECTED_PUNCH_KEYS',
  payload,
  meta: { form },
});

/** For whoever opens the form, and for whoever leaves it. */
export const clearSelectedKeys = (form: PunchForm): TimeClockAction => ({
  type: 'CLEAR_SELECTED_PUNCH_KEYS',
  meta: { form },
});

const NOTHING: SelectedKeys = {};

export const getSelectedKeys = (state: RootState, form: PunchForm): SelectedKeys =>
  state.timeClock.selected[form] ?? NOTHING;

/** The punch whose answer is awaited. */
export const getPunchOnItsWay = (state: RootState) => state.timeClock.sending?.act;

export const getClockState = (state: RootState) => state.timeClock.clock;
