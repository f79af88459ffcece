import type { FlashListRef } from '@shopify/flash-list';
import { DozaraDate } from 'app/foundation/dates';
import { useThunkDispatch } from 'app/foundation/state';
import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../state/context';
import type { FilledListProps } from './listProps';
import { profiled, ScheduleEntryListProfilingTags } from './profilingTags';
import type { ScheduleRow, ScheduleRows } from './scheduleRows';

const SETTLE_MS = 750;

/** Once the user has scrolled, the day at the top becomes the selected one. */
export function useTopDayReport(
  list: RefObject<FlashListRef<ScheduleRow> | null>,
  props: FilledListProps & { schedule: ScheduleRows },
  firstIndex: number,
): () => void {
  const dispatch = useThunkDispatch();
  const latest = useRef(props);
  // A list that doesn't begin with its first row scrolls there by itself. That is no news while the day
  // that it begins with is in sight: a short list can't bring it to the top.
  const firstDay = useRef(props.schedule.rows[firstIndex]?.day);
  const knownDay = useRef(firstIndex === 0 ? firstDay.current : undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(function takeLatest() {
    latest.current = props;
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  const reportTopDay = useCallback(() => {
    const { startDay, schedule } = latest.current;
    // Browsers tell of a scroll's end a moment later, when the list may have made way for another page.
    if (!list.current) return;
    const { startIndex, endIndex } = list.current.computeVisibleIndices();
    const [day, ...daysBelow] = schedule.rows.slice(startIndex, endIndex + 1).map((row) => row.day);
    if (!day || day === knownDay.current) return;
    const isNews =
      knownDay.current !== undefined || ![day, ...daysBelow].includes(firstDay.current ?? '');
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
