import { useEffect, useMemo, useRef } from 'react';
import { ScheduleViewTypes } from '../state/scheduleViews';
import type { FilledListProps } from './listProps';
import { profiled, ScheduleEntryListProfilingTags } from './profilingTags';
import { buildScheduleRows, NO_ROWS, type ScheduleRows } from './scheduleRows';

export function useScheduleRows(props: FilledListProps): ScheduleRows {
  const { content, scheduleEntries: entries, startDay, endDay, searchText, viewType } = props;
  const { days, incompleteDays } = content;
  const previous = useRef(NO_ROWS);

  const schedule = useMemo(
    () =>
      profiled(ScheduleEntryListProfilingTags.BuildSections, () =>
        buildScheduleRows(
          {
            entries,
            startDay,
            endDay,
            isLoaded: (day) => days.has(day),
            isIncomplete: (day) => incompleteDays.has(day),
            isSearching: Boolean(searchText),
            isRealTime: viewType === ScheduleViewTypes.RealTime,
          },
          previous.current,
        ),
      ),
    [entries, days, incompleteDays, startDay, endDay, searchText, viewType],
  );
  useEffect(
    function keepForNextTime() {
      previous.current = schedule;
    },
    [schedule],
  );
  return schedule;
}
