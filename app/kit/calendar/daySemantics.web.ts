import { DozaraDate } from 'app/foundation/dates';
import type { KeyboardEvent } from 'react';
import type { PressableProps, ViewProps } from 'react-native';

export const GRID: ViewProps = { role: 'grid' };
export const WEEK: ViewProps = { role: 'row' };

/** `inert` also keeps the keyboard out. */
export const OFF_SCREEN = { 'aria-hidden': true, inert: true } as ViewProps;

/** The Tab key stops at one day of a calendar, from which the arrow keys lead to the others. */
export function dayProps(dayKey: string, isTabStop: boolean): PressableProps {
  const browserProps: object = { role: 'gridcell', dataSet: { day: dayKey } };
  return { tabIndex: isTabStop ? 0 : -1, ...browserProps };
}

const MOVES: Record<string, (day: DozaraDate) => DozaraDate> = {
  ArrowLeft: (day) => day.subDays(1),
  ArrowRight: (day) => day.addDays(1),
  ArrowUp: (day) => day.subWeeks(1),
  ArrowDown: (day) => day.addWeeks(1),
  PageUp: (day) => day.subMonths(1),
  PageDown: (day) => day.addMonths(1),
};

/** For the view around a calendar. `turnPage` brings up days that are not on the page shown. */
export function dayKeys(turnPage?: (direction: 1 | -1) => void): object {
  function onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const calendar = event.currentTarget;
    const pressed = event.target as HTMLElement;
    const dayKey = pressed.dataset.day;
    const move = MOVES[event.key];
    if (!dayKey || (!move && event.key !== ' ')) return;

    event.preventDefault();
    if (!move) return pressed.click();
    const target = move(new DozaraDate(dayKey)).formatAsYearMonthDay();
    if (focusDay(calendar, target) || !turnPage) return;
    turnPage(target > dayKey ? 1 : -1);
    requestAnimationFrame(() => focusDay(calendar, target));
  }
  return { onKeyDown };
}

function focusDay(calendar: HTMLElement, dayKey: string): boolean {
  const days = [...calendar.querySelectorAll<HTMLElement>(`[data-day="${dayKey}"]`)];
  const day = days.find((element) => !element.closest('[inert]'));
  day?.focus();
  return day !== undefined;
}
