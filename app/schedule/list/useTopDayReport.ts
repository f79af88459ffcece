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
  firstIndex: number | undefined,
): () => void {
  const dispatch = useThunkDispatch();
  const latest = useRef(props);
  // A list that doesn't begin with its first row scrolls there by itself: that is no news, even where
  // it is too short for the selected day to stand at the top.
  const knownDay = useRef(firstIndex ? undefined : props.schedule.rows[0]?.day);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(function takeLatest() {
    latest.current = props;
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  const reportTopDay = useCallback(() => {
    const { content, startDay, schedule } = latest.current;
    const day = schedule.rows[list.current?.getFirstVisibleIndex() ?? -1]?.day;
    if (content.isRefreshing || !day || day === knownDay.current) return;
    const isNews = knownDay.current !== undefined;
    knownDay.current = day;
    const date = new DozaraDate(day);
    // The real-time view begins with the night shifts of the day before.
    if (!isNews || date.isBefore(startDay)) return;
    dispatch(setSelectedScheduleDate(date, ScheduleDateUpdateSource.ListView));
  }, [dispatch, list]);

  return useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(
      () => profiled(ScheduleEntryListProfilingTags.OnViewableItemsChanged, reportTopDay),
      SETTLE_MS,
    );
  }, [reportTopDay]);
}
