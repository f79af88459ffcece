import type { DozaraDate } from 'app/foundation/dates';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { ScheduleViewTypes } from '../../state/scheduleViews';
import { type DateRange, isSameDateRange } from './dateWindows';
import { type AnswerFrame, daysOf, type ScheduleState } from './scheduleState';

/** Younger than this, an answer counts as if it had come just now. */
const FRESH_MINUTES = 1;
/** About a megabyte. Beside a fuller month, the next comes when somebody turns to it. */
const MOST_SHIFTS = 2000;

export function isFresh(answer: AnswerFrame | undefined, now: DozaraDate): boolean {
  return answer !== undefined && now.minutesSince(answer.at) < FRESH_MINUTES;
}

/** Once for each month that is turned to, and again after whatever else was asked for. */
export function isMonthAheadWanted(state: ScheduleState): boolean {
  const { view, request, failure, answer, ahead, days } = state;
  if (view?.scheduleMode !== ScheduleModeType.Month) return false;
  if (view.viewType === ScheduleViewTypes.RealTime) return false;
  if (!answer || request || failure || ahead) return false;
  return [...days.values()].reduce((sum, { length }) => sum + length, 0) <= MOST_SHIFTS;
}

/** Nothing if the month that is turned to has to be asked for. */
export function turnToMonthAhead(
  state: ScheduleState,
  range: DateRange,
  now: DozaraDate,
): ScheduleState | undefined {
  const { ahead, request } = state;
  if (!ahead || !isSameDateRange(ahead.range, range)) return undefined;
  // What is still on its way is waited for from now on.
  if (!request && !isFresh(ahead.answer, now)) return undefined;
  return withoutAhead({ ...state, viewRange: range, answer: ahead.answer ?? state.answer });
}

/** Leaves the days shown. */
export function withoutAhead(state: ScheduleState): ScheduleState {
  const { ahead, viewRange, days, incompleteDays } = state;
  if (!ahead || !viewRange) return state;
  const shown = new Set(daysOf(viewRange));
  return {
    ...state,
    ahead: undefined,
    days: new Map([...days].filter(([day]) => shown.has(day))),
    incompleteDays: new Set([...incompleteDays].filter((day) => shown.has(day))),
  };
}
