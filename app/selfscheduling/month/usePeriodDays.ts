import { weakMapMemoize } from '@reduxjs/toolkit';
import { DozaraDate, getToday } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { useMemo } from 'react';
import {
  type PersonalCalendarEvent,
  type SelfSchedulingAssignments,
  type SelfSchedulingPeriod,
  selfSchedulingSelectors,
} from '../state';
import { buildDailyData } from './buildDailyData';
import { projectScheduleEntries } from './projectScheduleEntry';
import type { SelfSchedulingCalendarEntry } from './types';

export function usePeriodBounds() {
  const period = useAppSelector(selfSchedulingSelectors.getSelectedSelfSchedulingPeriod);
  return useMemo(
    () => (period ? boundsOf(period) : { startDate: getToday(), endDate: getToday() }),
    [period],
  );
}

const readBounds = ({ startDate, endDate }: SelfSchedulingPeriod) => ({
  startDate: new DozaraDate(startDate).startOf('day'),
  endDate: new DozaraDate(endDate).startOf('day'),
});
/** Who opens the period again finds its days as they were: only what is new is worked out. */
const boundsOf = weakMapMemoize(readBounds);

export function useDailyData(
  answer: SelfSchedulingAssignments | undefined,
  startDate: DozaraDate,
  endDate: DozaraDate,
) {
  const events = useAppSelector(selfSchedulingSelectors.getAllEvents);
  const own = entriesOf(answer);
  return { dailyData: dailyDataOf(own.items, events, startDate, endDate), missing: own.missing };
}

const entriesOf = weakMapMemoize((answer: SelfSchedulingAssignments | undefined) =>
  answer ? projectScheduleEntries(answer) : { items: [], missing: 0 },
);

const dailyDataOf = weakMapMemoize(
  (
    own: readonly SelfSchedulingCalendarEntry[],
    events: readonly PersonalCalendarEvent[] = [],
    startDate: DozaraDate,
    endDate: DozaraDate,
  ) => buildDailyData([...own, ...events], startDate, endDate),
);
