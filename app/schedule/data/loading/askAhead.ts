import type { AppThunk, RootState } from 'app/foundation/state';
import { getCurrentUser } from 'app/session/users';
import type { DateRange } from './dateWindows';
import {
  fetchScheduleFromCorrectApi,
  type ScheduleCall,
  type ScheduleSource,
} from './fetchSchedule';

const KEPT_MS = 10_000;

let asked: { what: string; at: number; call: ScheduleCall } | undefined;

/** For a schedule that is still to be drawn: it takes the answer of this call in place of one of its own. */
export const askAhead =
  (source: ScheduleSource, range: DateRange): AppThunk =>
  (dispatch, getState) => {
    const call = dispatch(fetchScheduleFromCorrectApi(source, range));
    const own = { what: describe(getState(), source, range), at: Date.now(), call };
    asked = own;
    setTimeout(function forget() {
      if (asked === own) asked = undefined;
    }, KEPT_MS);
  };

export const callForSchedule =
  (source: ScheduleSource, range: DateRange): AppThunk<ScheduleCall> =>
  (dispatch, getState) => {
    const ahead = asked;
    asked = undefined;
    const isTheSame = ahead?.what === describe(getState(), source, range);
    // No timer runs while the phone sleeps.
    return isTheSame && Date.now() - ahead.at < KEPT_MS
      ? ahead.call
      : dispatch(fetchScheduleFromCorrectApi(source, range));
  };

/** The person counts as well: another may have signed in meanwhile. */
function describe(state: RootState, source: ScheduleSource, { rangeStart, rangeEnd }: DateRange) {
  const days = [rangeStart, rangeEnd].map((day) => day.formatAsYearMonthDay());
  return JSON.stringify([getCurrentUser(state)?.UserKey, source, days]);
}
