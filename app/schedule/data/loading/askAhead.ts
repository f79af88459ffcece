import type { AppThunk, RootState } from 'app/foundation/state';
import { watchWorth } from 'app/session/server';
import { getCurrentUser } from 'app/session/users';
import type { DateRange } from './dateWindows';
import {
  fetchScheduleFromCorrectApi,
  type ScheduleCall,
  type ScheduleSource,
} from './fetchSchedule';

let asked: { what: string; call: ScheduleCall; isWorthTaking: () => boolean } | undefined;

/** For a schedule that is still to be drawn: it takes the answer of this call in place of one of its own. */
export const askAhead =
  (source: ScheduleSource, range: DateRange): AppThunk =>
  (dispatch, getState) => {
    const call = dispatch(fetchScheduleFromCorrectApi(source, range));
    const isWorthTaking = watchWorth(call.unwrap(), function forget() {
      if (asked === own) asked = undefined;
    });
    const own = { what: describe(getState(), source, range), call, isWorthTaking };
    asked = own;
  };

export const callForSchedule =
  (source: ScheduleSource, range: DateRange): AppThunk<ScheduleCall> =>
  (dispatch, getState) => {
    const ahead = asked;
    asked = undefined;
    const isTheSame = ahead?.what === describe(getState(), source, range);
    return isTheSame && ahead.isWorthTaking()
      ? ahead.call
      : dispatch(fetchScheduleFromCorrectApi(source, range));
  };

/** The person counts as well: another may have signed in meanwhile. */
function describe(state: RootState, source: ScheduleSource, { rangeStart, rangeEnd }: DateRange) {
  const days = [rangeStart, rangeEnd].map((day) => day.formatAsYearMonthDay());
  return JSON.stringify([getCurrentUser(state)?.UserKey, source, days]);
}
