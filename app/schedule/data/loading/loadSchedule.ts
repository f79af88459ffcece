import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { setScheduleEntryToRemove } from '../../state/appStateActions';
import { getScheduleEntryToRemove } from '../../state/scheduleStateSelectors';
import { callForSchedule } from './askAhead';
import type { DateRange } from './dateWindows';
import type { ScheduleSource } from './fetchSchedule';
import { type LoadedSchedule, readScheduleAnswer } from './readScheduleAnswer';
import { withoutEntry } from './scheduleState';

/** Fails with the error of the call, and also once nobody waits for the answer any more. */
export function loadSchedule(
  source: ScheduleSource,
  range: DateRange,
  signal: AbortSignal,
): AppThunk<Promise<LoadedSchedule>> {
  return async (dispatch, getState) => {
    const call = dispatch(callForSchedule(source, range));
    signal.addEventListener('abort', () => call.abort());
    const answer = await call.unwrap();
    const schedule = readScheduleAnswer(answer, getSelectedCompanyOrThrow(getState()));
    const { length } = schedule.problems;
    if (length > 0) {
      Log.warnOnce(`${length} schedule items left out: ${schedule.problems[0]?.reason}`, {
        logTag: 'Schedule',
      });
    }

    const removed = getScheduleEntryToRemove(getState());
    if (!removed) return schedule;
    dispatch(setScheduleEntryToRemove(undefined));
    return {
      ...schedule,
      entriesByDay: withoutEntry(schedule.entriesByDay, removed),
    };
  };
}

/** Only for an answer that isn't the service's own, such as a page of the machine before it. */
export function alertOfUnreadableFailure(error: unknown): AppThunk {
  return (_, getState) => {
    const { originalStatus } = (error ?? {}) as { originalStatus?: number };
    if (originalStatus !== 500) return;
    if (!isFeatureEnabled(getState(), FeatureKey.MobileDefaultScheduleSettings)) return;
    DismissibleAlert.alertCompat(
      'Error',
      'An error has occurred while loading the schedule. Please try refreshing the schedule.',
      [{ text: 'OK' }],
      { cancelable: false },
    );
  };
}
