import type { DozaraDate } from 'app/foundation/dates';
import { DozaraTelemetry, telemetrySpans } from 'app/foundation/telemetry';
import { useCallback, useEffect, useState } from 'react';
import { ScheduleDateUpdateSource } from '../state/context';
import type { FilledListProps } from './listProps';
import { findDay, type ScheduleRows } from './scheduleRows';

export interface Jumps {
  count: number;
  selectedDay: DozaraDate;
  startDay: DozaraDate;
  /** The selected day isn't in the list yet. */
  isAwaited: boolean;
}

type Selection = Pick<FilledListProps, 'selectedDay' | 'scheduleDateUpdateSource' | 'startDay'>;

/**
 * A day that was selected elsewhere is jumped to as soon as the list has it. One that the list reported
 * itself is where the user scrolled to.
 */
export function countJumps(
  jumps: Jumps,
  { selectedDay, scheduleDateUpdateSource: source, startDay }: Selection,
  schedule: ScheduleRows,
): Jumps {
  // Pressing "Today" again selects the same day anew.
  const isNews = selectedDay !== jumps.selectedDay || !startDay.isSameDayAs(jumps.startDay);
  const isAwaited = isNews ? source !== ScheduleDateUpdateSource.ListView : jumps.isAwaited;
  const isJump = isAwaited && findDay(schedule, selectedDay) !== undefined;
  if (!isNews && !isJump) return jumps;
  return {
    count: jumps.count + (isJump ? 1 : 0),
    selectedDay,
    startDay,
    isAwaited: isAwaited && !isJump,
  };
}

/**
 * The list begins anew with each jump: scrolled there through rows that were never measured, it would
 * miss the day.
 */
export function useJumps(props: FilledListProps, schedule: ScheduleRows): number {
  const { selectedDay, startDay } = props;
  const [jumps, setJumps] = useState<Jumps>(() => ({
    count: 0,
    selectedDay,
    startDay,
    isAwaited: findDay(schedule, selectedDay) === undefined,
  }));
  const latest = countJumps(jumps, props, schedule);
  if (latest !== jumps) setJumps(latest);
  return latest.count;
}

/** To be called once the list has been drawn. */
export function useTracedJump(): () => void {
  const [span] = useState(() =>
    DozaraTelemetry.startSpan(telemetrySpans.scheduleViewCoordinator.syncScrollLocation),
  );
  const end = useCallback(() => span && DozaraTelemetry.endSpan(span), [span]);
  useEffect(() => end, [end]);
  return end;
}
