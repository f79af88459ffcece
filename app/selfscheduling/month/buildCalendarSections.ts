import { DozaraDate, getLocalDateOnly, getStartDayOfWeekIndex } from 'app/foundation/dates';
import type { WeekDisplayType } from 'app/foundation/sharedTypes';
import { firstDayOfMonth, getMonthWeeks, monthOf, range } from 'app/kit';
import type { PeriodAvailability } from '../state';
import type { SelfSchedulingCalendarSection } from './types';

/** A period as months, each with the weeks that touch it. */
export function buildCalendarSections(
  availability: PeriodAvailability | undefined,
  startDate: DozaraDate,
  endDate: DozaraDate,
  weekDisplayType: WeekDisplayType,
): SelfSchedulingCalendarSection[] {
  const fullDays = getFullDays(availability);
  const firstMonth = monthOf(startDate);
  return range(monthOf(endDate) - firstMonth + 1).map((index) => {
    const month = firstMonth + index;
    const title = firstDayOfMonth(month);
    const weeks = getMonthWeeks(month, getStartDayOfWeekIndex(weekDisplayType))
      .filter((days) => days.some((day) => day.month === month))
      .flatMap((days) => {
        const week = days.map((day) => {
          const date = new DozaraDate(day.key);
          return isWithinDateRangeAndInMonth(date, startDate, endDate, title)
            ? { ...day, date, shouldDisplay: true, isAtCapacity: fullDays.has(day.key) }
            : { ...day, date, shouldDisplay: false };
        });
        const [first] = week;
        return first ? { key: first.date, week } : [];
      })
      .filter(({ key }) => !isWeekOutOfRange(key, startDate, endDate, weekDisplayType));
    return { title, data: weeks };
  });
}

function isWeekOutOfRange(
  weekKey: DozaraDate,
  startDate: DozaraDate,
  endDate: DozaraDate,
  weekDisplayType: WeekDisplayType,
): boolean {
  return (
    weekKey.endOfWeek(weekDisplayType).isBefore(startDate) ||
    weekKey.startOfWeek(weekDisplayType).isAfter(endDate)
  );
}

function isWithinDateRangeAndInMonth(
  date: DozaraDate,
  startDate: DozaraDate,
  endDate: DozaraDate,
  monthTitle: DozaraDate,
): boolean {
  return date.isBetweenOrSameDayAs(startDate, endDate) && monthOf(date) === monthOf(monthTitle);
}

/** What isn't known has room: the service decides about every claim. Its days may have a time of day, and a zone. */
export const getFullDays = (availability: PeriodAvailability | undefined): ReadonlySet<string> =>
  new Set(
    Object.entries(availability?.items ?? {}).flatMap(([day, hasRoom]) =>
      hasRoom === false ? getLocalDateOnly(day) : [],
    ),
  );
