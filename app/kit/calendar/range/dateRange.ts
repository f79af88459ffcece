import type { DozaraDate } from 'app/foundation/dates';

/** The selection of a range chooser. Its owner may keep more in the record: every change leaves that. */
export interface DateRangeState {
  /** "YYYY-MM-DD". */
  startDate?: string;
  endDate?: string;
  isStartDayHeaderSelected: boolean;
  isEndDayHeaderSelected: boolean;
  /** Without it the next day that is pressed starts a new range. */
  nextSelectionIsEndDay?: boolean;
}

export function withPressedDay<State extends DateRangeState>(state: State, day: DozaraDate): State {
  const key = day.formatAsYearMonthDay();
  const { startDate, nextSelectionIsEndDay } = state;
  // A range never ends before it starts: an earlier day starts another.
  if (nextSelectionIsEndDay && startDate && key >= startDate) {
    return {
      ...state,
      endDate: key,
      isStartDayHeaderSelected: true,
      isEndDayHeaderSelected: true,
      nextSelectionIsEndDay: false,
    };
  }
  return {
    ...state,
    startDate: key,
    endDate: key,
    isStartDayHeaderSelected: false,
    isEndDayHeaderSelected: true,
    nextSelectionIsEndDay: true,
  };
}

export function withStartToChoose<State extends DateRangeState>(state: State): State {
  return {
    ...state,
    isStartDayHeaderSelected: true,
    isEndDayHeaderSelected: false,
    nextSelectionIsEndDay: false,
  };
}

export function withEndToChoose<State extends DateRangeState>(state: State): State {
  return {
    ...state,
    isStartDayHeaderSelected: false,
    isEndDayHeaderSelected: true,
    nextSelectionIsEndDay: true,
  };
}
