import type { DozaraDate } from 'app/foundation/dates';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import type { ScheduleContent } from '../scheduleData';
import { daysOf, isLaterWanted, isLoadingLater, type ScheduleState } from './scheduleState';

interface Shown {
  content: ScheduleContent;
  startDay: DozaraDate;
  endDay: DozaraDate;
}

/** What can be said of the days that a screen covers. */
export function describeDays(
  state: ScheduleState,
  selectedDate: DozaraDate,
  { retry, loadLater }: Record<'retry' | 'loadLater', () => void>,
): Shown {
  const { view, viewRange, request, failure, days, incompleteDays, answer } = state;
  const isLoadingMore = isLoadingLater(state);
  const { rangeStart, rangeEnd } = viewRange ?? {
    rangeStart: selectedDate,
    rangeEnd: selectedDate,
  };
  const explained = failure && { error: failure.error, retry };
  const isMonth = view?.scheduleMode === ScheduleModeType.Month;
  const wanted = daysOf({ rangeStart, rangeEnd });
  const firstMissing = wanted.findIndex((day) => !days.has(day));
  const isFilled = isMonth ? wanted.some((day) => days.has(day)) : firstMissing !== 0;

  if (!answer || !isFilled) {
    return {
      content: explained ? { status: 'failed', failure: explained } : { status: 'loading' },
      startDay: rangeStart,
      endDay: rangeEnd,
    };
  }
  return {
    content: {
      status: 'filled',
      days,
      incompleteDays,
      isRefreshing: request !== undefined && !isLoadingMore,
      isLoadingMore: isLoadingMore || isLaterWanted(state),
      loadLater,
      failure: explained,
      loadedAt: answer.at,
    },
    startDay: rangeStart,
    // A list goes as far as it is loaded without a gap; a month keeps its shape.
    endDay: isMonth || firstMissing === -1 ? rangeEnd : rangeStart.addDays(firstMissing - 1),
  };
}
