import { DozaraDate } from 'app/foundation/dates';
import type { AppThunk } from 'app/foundation/state';
import { getTwoWaySwaps } from '../state';
import { fetchTwoWaySwaps, resetTwoWaySwaps, type TwoWaySource } from './fetchTwoWaySwaps';

const DAYS_AHEAD = 14;
const DAYS_BACK = 35;

/** Begins the list anew, on its own first day unless another is given. */
export function startTwoWaySwaps(
  source: TwoWaySource,
  day = new DozaraDate(source.firstDay),
  daysAhead = source.daysAhead,
): AppThunk {
  return (dispatch) => {
    dispatch(resetTwoWaySwaps(source.key));
    dispatch(fetchDays(source, day, day.addDays(daysAhead)));
  };
}

/** Asks for the days that follow the last one, or come before the first. One such wish at a time. */
export function loadMoreTwoWaySwaps(
  source: TwoWaySource,
  direction: 'later' | 'earlier',
): AppThunk {
  return (dispatch, getState) => {
    const { days, loading, failed } = getTwoWaySwaps(getState(), source.key);
    if (loading.length) return;
    if (failed.length) {
      // Earlier days are asked for by a press; the end of the list may be reached again at once.
      if (direction === 'earlier') dispatch(retryTwoWaySwaps(source));
      return;
    }

    const held = [...days.keys()];
    const edge = direction === 'later' ? held.at(-1) : held[0];
    if (!edge) {
      dispatch(startTwoWaySwaps(source));
      return;
    }
    const day = new DozaraDate(edge);
    const [first, last] =
      direction === 'later' ? [day, day.addDays(DAYS_AHEAD)] : [day.subDays(DAYS_BACK), day];
    dispatch(fetchDays(source, first, last));
  };
}

/** Asks once more for the days that a person looks at, from the first in view on. */
export const refreshTwoWaySwaps = (source: TwoWaySource, day: DozaraDate) =>
  fetchDays(source, day, day.addDays(DAYS_AHEAD));

/** Asks once more for what failed. */
export function retryTwoWaySwaps(source: TwoWaySource): AppThunk {
  return (dispatch, getState) => {
    for (const { startDate, endDate } of getTwoWaySwaps(getState(), source.key).failed) {
      dispatch(fetchTwoWaySwaps(source, startDate, endDate));
    }
  };
}

const fetchDays = (source: TwoWaySource, first: DozaraDate, last: DozaraDate) =>
  fetchTwoWaySwaps(source, first.formatAsYearMonthDay(), last.formatAsYearMonthDay());
