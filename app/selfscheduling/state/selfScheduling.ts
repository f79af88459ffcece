/*
 * Holds what the screens of a period share, and the actions that change it. Each creator makes a
 * plain action; the reducer looks up its type in a map and puts the payload into the field found
 * there, or hands a claim's event to reactToClaim. Other actions, and those that change nothing,
 * return the same state object, so comparisons by reference see no change.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { type DozaraDate, getToday } from 'app/foundation/dates';
import { type Claim, type ClaimEvent, reactToClaim } from './claimMachine';
import type {
  PersonalCalendarEvent,
  PersonalCalendarItem,
  PersonalCalendarSection,
} from './personalCalendars';
import type { QuickSelectOption, SelfSchedulingPeriod } from './types';

/**
 * Adds this part to the RootState of the foundation by declaration merging, so selectors can read
 * state.selfScheduling with its type.
 */
declare module 'app/foundation/state' {
  interface RootState {
    selfScheduling: ReturnType<typeof selfSchedulingReducer>;
  }
}

/** What the screens of a period share. */
interface SelfSchedulingState {
  selectedSelfSchedulingPeriod?: SelfSchedulingPeriod;
  /** That of the page on which assignments are selected. */
  selectedDay: DozaraDate;
  selectedQuickSelectOption?: QuickSelectOption;
  /**
   * Undefined until they are loaded. An empty list is an answer too: the phone has none.
   */
  personalCalendars?: PersonalCalendarSection[];
  /** Its options are open. */
  selectedPersonalCalendar?: PersonalCalendarItem;
  eventsLoading: boolean;
  /** Of the phone's calendars, in the selected period. */
  calendarEvents?: PersonalCalendarEvent[];
  eventsDrawerOpen: boolean;
  /**
   * Stays after its end, so that the outcome can still be read. The next claim replaces it.
   */
  claim?: Claim;
}

/**
 * Today is read once, when this module is loaded.
 */
export const initialState: SelfSchedulingState = {
  selectedDay: getToday(),
  eventsLoading: false,
  eventsDrawerOpen: true,
};

/** The actions that put their payload into one field. */
const fieldsByAction = new Map<unknown, keyof SelfSchedulingState>([
  ['SET_SELECTED_SELF_SCHEDULING_PERIOD', 'selectedSelfSchedulingPeriod'],
  ['SET_SELECT_ASSIGNMENT_DAY', 'selectedDay'],
  ['SET_SELECTED_QUICK_SELECT_OPTION', 'selectedQuickSelectOption'],
  ['RESET_SELECTED_QUICK_SELECT_OPTION', 'selectedQuickSelectOption'],
  ['SET_PERSONAL_CALENDARS', 'personalCalendars'],
  ['SET_SELECTED_PERSONAL_CALENDAR', 'selectedPersonalCalendar'],
  ['SET_EVENTS_LOADING', 'eventsLoading'],
  ['SET_CALENDAR_EVENTS', 'calendarEvents'],
  ['SET_EVENTS_DRAWER_OPEN', 'eventsDrawerOpen'],
]);

export function selfSchedulingReducer(
  state: SelfSchedulingState = initialState,
  { type, payload }: UnknownAction,
): SelfSchedulingState {
  const field = fieldsByAction.get(type);
  // A reset carries no payload, so this same line sets its field to undefined. Values are compared
  // by reference: setting eventsLoading to true twice keeps the state, but a new array with equal
  // calendars counts as a change.
  if (field) return state[field] === payload ? state : { ...state, [field]: payload };
  if (type !== 'SELF_SCHEDULING_CLAIM_MOVED') return state;

  const claim = reactToClaim(state.claim, payload as ClaimEvent);
  // reactToClaim returns the claim it was given when it ignores an event. While claim 7 is asked,
  // an "asked" for 9 gives back 7, and the state stays the same object.
  return claim === state.claim ? state : { ...state, claim };
}

const act = <Payload>(type: string, payload: Payload) => ({ type, payload });

/**
 * Payloads get their types here. The reducer stores whatever it is given without checking, so an
 * action written by hand could put a wrong value into a field.
 */
export const selfSchedulingActions = {
  selectSelfSchedulingPeriod: (period: SelfSchedulingPeriod) =>
    act('SET_SELECTED_SELF_SCHEDULING_PERIOD', period),
  setSelectAssignmentDay: (day: DozaraDate) => act('SET_SELECT_ASSIGNMENT_DAY', day),
  setSelectedQuickSelectOption: (option: QuickSelectOption) =>
    act('SET_SELECTED_QUICK_SELECT_OPTION', option),
  resetSelectedQuickSelectOption: () => ({ type: 'RESET_SELECTED_QUICK_SELECT_OPTION' }),
  /** Without any, they are forgotten. */
  setPersonalCalendars: (calendars?: PersonalCalendarSection[]) =>
    act('SET_PERSONAL_CALENDARS', calendars),
  setSelectedPersonalCalendar: (calendar?: PersonalCalendarItem) =>
    act('SET_SELECTED_PERSONAL_CALENDAR', calendar),
  setEventsLoading: (isLoading: boolean) => act('SET_EVENTS_LOADING', isLoading),
  setCalendarEvents: (events?: PersonalCalendarEvent[]) => act('SET_CALENDAR_EVENTS', events),
  setEventsDrawerOpen: (isOpen: boolean) => act('SET_EVENTS_DRAWER_OPEN', isOpen),
  moveClaim: (event: ClaimEvent) => act('SELF_SCHEDULING_CLAIM_MOVED', event),
};
