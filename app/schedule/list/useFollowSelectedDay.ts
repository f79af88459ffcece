import type { FlashListRef } from '@shopify/flash-list';
import type { DozaraDate } from 'app/foundation/dates';
import { DozaraTelemetry, telemetrySpans } from 'app/foundation/telemetry';
import { type RefObject, useEffect, useRef } from 'react';
import { ScheduleDateUpdateSource } from '../state/context';
import type { FilledListProps } from './ScheduleEntryList';
import { findDay, type ScheduleRow, type ScheduleRows } from './scheduleRows';

/** Scrolls to a day that was selected elsewhere, as soon as the list has it. */
export function useFollowSelectedDay(
  list: RefObject<FlashListRef<ScheduleRow> | null>,
  props: FilledListProps & { schedule: ScheduleRows },
  onScrolled: () => void,
): void {
  const { schedule, selectedDay, scheduleDateUpdateSource: source, startDay } = props;
  const awaitedDay = useRef<DozaraDate>(undefined);
  const followed = useRef({ selectedDay, startDay });

  useEffect(function scrollToSelectedDay() {
    const isNews =
      followed.current.selectedDay !== selectedDay ||
      !followed.current.startDay.isSameDayAs(startDay);
    if (isNews) {
      followed.current = { selectedDay, startDay };
      // The list itself reported that day: it is where the user scrolled to.
      awaitedDay.current = source === ScheduleDateUpdateSource.ListView ? undefined : selectedDay;
    }
    const index = awaitedDay.current && findDay(schedule, awaitedDay.current);
    if (index === undefined || !list.current) return;
    awaitedDay.current = undefined;
    const span = DozaraTelemetry.startSpan(
      telemetrySpans.scheduleViewCoordinator.syncScrollLocation,
    );
    list.current
      .scrollToIndex({ index, viewOffset: SAFE_SIDE })
      .then(onScrolled)
      .finally(() => DozaraTelemetry.endSpan(span));
  });
}

/** Rounded to whole pixels, a scroll may end just above the day, under the header of the day before. */
const SAFE_SIDE = 1;
