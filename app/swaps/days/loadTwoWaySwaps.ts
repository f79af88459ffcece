import { DozaraDate } from 'app/foundation/dates';
import type { AppThunk } from 'app/foundation/state';
import { getTwoWaySwaps, type SwappedEntry } from '../state';
import { fetchTwoWaySwapValidation, resetTwoWaySwaps } from './fetchTwoWaySwapValidation';

const DAYS_AHEAD = 14;
const DAYS_BACK = 35;

type Entry = Pick<SwappedEntry, 'ScheduleKey' | 'Date'>;

/** Begins the list anew, at the assignment's own day unless another is given. */
export function startTwoWaySwaps(entry: Entry, day = new DozaraDate(entry.Date)): AppThunk {
  return (dispatch) => {
    const { ScheduleKey = '' } = entry;
    dispatch(resetTwoWaySwaps(ScheduleKey));
    dispatch(fetchDays(ScheduleKey, day, day.addDays(DAYS_AHEAD)));
  };
}

/** Asks for the days that follow the last one, or come before the first. One such wish at a time. */
export function loadMoreTwoWaySwaps(entry: Entry, direction: 'later' | 'earlier'): AppThunk {
  return (dispatch, getState) => {
    const { ScheduleKey = '' } = entry;
    const { days, loading, failed } = getTwoWaySwaps(getState(), ScheduleKey);
    if (loading.length) return;
    if (failed.length) {
      // Earlier days are asked for by a press; the end of the list may be reached again at once.
      if (direction === 'earlier') dispatch(retryTwoWaySwaps(entry));
      return;
    }

    const held = [...days.keys()];
    const edge = direction === 'later' ? held.at(-1) : held[0];
    if (!edge) {
      dispatch(startTwoWaySwaps(entry));
      return;
    }
    const day = new DozaraDate(edge);
    const [first, last] =
      direction === 'later' ? [day, day.addDays(DAYS_AHEAD)] : [day.subDays(DAYS_BACK), day];
    dispatch(fetchDays(ScheduleKey, first, last));
  };
}

/** Asks once more for the days that a person looks at, from the first in view on. */
export const refreshTwoWaySwaps = ({ ScheduleKey = '' }: Entry, day: DozaraDate) =>
  fetchDays(ScheduleKey, day, day.addDays(DAYS_AHEAD));

/** Asks once more for what failed. */
export function retryTwoWaySwaps({ ScheduleKey = '' }: Entry): AppThunk {
  return (dispatch, getState) => {
    for (const { startDate, endDate } of getTwoWaySwaps(getState(), ScheduleKey).failed) {
      dispatch(fetchTwoWaySwapValidation(ScheduleKey, startDate, endDate));
    }
  };
}

const fetchDays = (key: string, first: DozaraDate, last: DozaraDate) =>
  fetchTwoWaySwapValidation(key, first.formatAsYearMonthDay(), last.formatAsYearMonthDay());
