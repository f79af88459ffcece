import { DozaraDate } from 'app/foundation/dates';

/**
 * Calendars count months and weeks as whole numbers and know days by "YYYY-MM-DD". The days of a month
 * or week are made once and kept, so that drawing a calendar makes no dates.
 */
export type CalendarDay = {
  key: string;
  dayOfMonth: number;
  /** The whole date, as a screen reader says it. */
  name: string;
  weekday: string;
  /** Counted as `monthOf` counts. */
  month: number;
};

const DAYS_IN_WEEK = 7;
export const WEEKS_IN_GRID = 6;

const THURSDAY = 4;
const FIRST_THURSDAY = new DozaraDate('1970-01-01');

export function monthOf(day: DozaraDate): number {
  return day.getYear() * 12 + day.getMonth() - 1;
}

export function firstDayOfMonth(month: number): DozaraDate {
  return new DozaraDate({ year: Math.floor(month / 12), month: (month % 12) + 1, day: 1 });
}

export const getMonthName = remembered((month) =>
  firstDayOfMonth(month).formatAsFullMonthAndYear(),
);

/** `startDayOfWeek` is 0 for Sunday. */
export function weekOf(day: DozaraDate, startDayOfWeek: number): number {
  const dayNumber = day.startOf('day').daysSince(FIRST_THURSDAY);
  return Math.floor((dayNumber + THURSDAY - startDayOfWeek) / DAYS_IN_WEEK);
}

export function firstDayOfWeek(week: number, startDayOfWeek: number): DozaraDate {
  return FIRST_THURSDAY.addDays(week * DAYS_IN_WEEK - THURSDAY + startDayOfWeek);
}

export const getWeekDays = remembered((week, startDayOfWeek) =>
  makeWeek(firstDayOfWeek(week, startDayOfWeek)),
);

/** Six weeks, from the one that holds the first of the month. */
export const getMonthWeeks = remembered((month, startDayOfWeek) => {
  const week = weekOf(firstDayOfMonth(month), startDayOfWeek);
  return Array.from({ length: WEEKS_IN_GRID }, (_, row) => getWeekDays(week + row, startDayOfWeek));
});

function makeWeek(firstDay: DozaraDate): readonly CalendarDay[] {
  return Array.from({ length: DAYS_IN_WEEK }, (_, index) => {
    const day = firstDay.addDays(index);
    return {
      key: day.formatAsYearMonthDay(),
      dayOfMonth: day.getDay(),
      name: day.formatAsLongDate(),
      weekday: day.formatAsShortDayOfWeek(),
      month: monthOf(day),
    };
  });
}

function remembered<Value>(make: (unit: number, startDayOfWeek: number) => Value) {
  const known = new Map<number, Value>();
  return (unit: number, startDayOfWeek = 0): Value => {
    const id = unit * DAYS_IN_WEEK + startDayOfWeek;
    let value = known.get(id);
    if (value === undefined) {
      value = make(unit, startDayOfWeek);
      known.set(id, value);
    }
    return value;
  };
}
