import { DozaraDate } from 'app/foundation/dates';
import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';

export const gridNamed = (name: string): ViewProps => ({ role: 'grid', 'aria-label': name });
export const WEEK: ViewProps = { role: 'row' };
/** Keeps the days beside it in their columns, and a week without any day from being an empty row. */
export const NO_DAY: object = { role: 'gridcell' };

const MOVES: Record<string, (day: DozaraDate) => DozaraDate> = {
  ArrowLeft: (day) => day.subDays(1),
  ArrowRight: (day) => day.addDays(1),
  ArrowUp: (day) => day.subWeeks(1),
  ArrowDown: (day) => day.addWeeks(1),
  PageUp: (day) => day.subMonths(1),
  PageDown: (day) => day.addMonths(1),
};

/**
 * The Tab key stops at one day of a calendar, from which the arrow keys lead to the others. `showDay`
 * turns to the page of a day.
 */
export function dayKeys(showDay?: (day: DozaraDate) => void): object {
  function onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const calendar = event.currentTarget;
    const pressed = event.target as HTMLElement;
    const dayKey = pressed.dataset.day;
    const move = MOVES[event.key];
    if (!dayKey || (!move && event.key !== ' ' && event.key !== 'Enter')) return;

    event.preventDefault();
    if (!move) return pressed.click();
    const target = move(new DozaraDate(dayKey));
    const targetKey = target.formatAsYearMonthDay();
    // The first days of the next month may be in sight already, below those of this one.
    const isOtherMonthWanted = showDay && event.key.startsWith('Page');
    if (!isOtherMonthWanted && focusDay(calendar, targetKey)) return;
    showDay?.(target);
    requestAnimationFrame(() => focusDay(calendar, targetKey));
  }
  return { onKeyDown };
}

function focusDay(calendar: HTMLElement, dayKey: string): boolean {
  const days = [...calendar.querySelectorAll<HTMLElement>(`[data-day="${dayKey}"]`)];
  const day = days.find((element) => !element.closest('[aria-hidden]'));
  day?.focus();
  return day !== undefined;
}
