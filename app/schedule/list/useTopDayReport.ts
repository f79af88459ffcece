import type { FlashListRef } from '@shopify/flash-list';
import { DozaraDate } from 'app/foundation/dates';
import { useThunkDispatch } from 'app/foundation/state';
import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../state/context';
import { profiled, ScheduleEntryListProfilingTags } from './profilingTags';
import type { FilledListProps } from './ScheduleEntryList';
import type { ScheduleRow, ScheduleRows } from './scheduleRows';

const SETTLE_MS = 750;

/** Once the user has scrolled, the day at the top becomes the selected one. */
export function useTopDayReport(
  list: RefObject<FlashListRef<ScheduleRow> | null>,
  props: FilledListProps & { schedule: ScheduleRows },
) {
  const dispatch = useThunkDispatch();
  const latest = useRef(props);
  const knownDay = useRef(props.selectedDay.formatAsYearMonthDay());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(function takeLatest() {
    latest.current = props;
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  const findTopDay = useCallback(() => {
    const index = list.current?.getFirstVisibleIndex() ?? -1;
    return latest.current.schedule.rows[index]?.day;
  }, [list]);

  const reportTopDay = useCallback(() => {
    const { content, startDay } = latest.current;
    const day = findTopDay();
    if (content.isRefreshing || !day || day === knownDay.current) return;
    knownDay.current = day;
    const date = new DozaraDate(day);
    // The real-time view begins with the night shifts of the day before.
    if (date.isBefore(startDay)) return;
    dispatch(setSelectedScheduleDate(date, ScheduleDateUpdateSource.ListView));
  }, [dispatch, findTopDay]);

  return {
    onScroll: useCallback(() => {
      clearTimeout(timer.current);
      timer.current = setTimeout(
        () => profiled(ScheduleEntryListProfilingTags.OnViewableItemsChanged, reportTopDay),
        SETTLE_MS,
      );
    }, [reportTopDay]),
    /** After a scroll that the user didn't make: the day at the top is no news. */
    acceptTopDay: useCallback(() => {
      knownDay.current = findTopDay() ?? knownDay.current;
    }, [findTopDay]),
  };
}
