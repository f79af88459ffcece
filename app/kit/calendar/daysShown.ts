import type { CalendarDay } from './calendarDays';
import type { DayCellProps, SelectionPart } from './day/DayCell';
import type { DayMarks } from './day/marks';

/** What a calendar shows on its days, each of which it knows as "YYYY-MM-DD". */
export type DaysShown = {
  today: string;
  selectedFrom?: string;
  /** Without it the selection is one day. */
  selectedTo?: string;
  isSelectionFilled?: boolean;
  marks?: DayMarks;
  onPressDay: (dayKey: string) => void;
};

export function lookOfDay(
  { key }: CalendarDay,
  shown: DaysShown,
): Omit<DayCellProps, 'day' | 'isTabStop'> {
  return {
    isToday: key === shown.today,
    selection: selectionPartOf(key, shown),
    isSelectionFilled: shown.isSelectionFilled,
    mark: shown.marks?.[key],
    onPress: shown.onPressDay,
  };
}

function selectionPartOf(key: string, shown: DaysShown): SelectionPart | undefined {
  const { selectedFrom: from, selectedTo: to = from } = shown;
  if (!from || !to || key < from || key > to) return undefined;
  if (from === to) return 'only';
  if (key === from) return 'first';
  return key === to ? 'last' : 'inside';
}
