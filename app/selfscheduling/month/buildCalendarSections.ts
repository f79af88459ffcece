import { DozaraDate, getStartDayOfWeekIndex } from 'app/foundation/dates';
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
  const firstMonth = monthOf(startDate);
  return range(monthOf(endDate) - firstMonth + 1).map((index) => {
    const month = firstMonth + index;
    const title = firstDayOfMonth(month);
    const weeks = getMonthWeeks(month, getStartDayOfWeekIndex(weekDisplayType))
      .filter((days) => days.some((day) => day.month === month))
      .map((days) => {
        const week = days.map((day) => {
          const date = new DozaraDate(day.key);
          return isWithinDateRangeAndInMonth(date, startDate, endDate, title)
            ? { ...day, date, shouldDisplay: true, isAtCapacity: isFull(availability, day.key) }
            : { ...day, date, shouldDisplay: false };
        });
        return { key: new DozaraDate(days[0]?.key), week };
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

/** What isn't known has room: the service decides about every claim. It names days by their first moment. */
export const isFull = (availability: PeriodAvailability | undefined, dayKey: string): boolean =>
  availability?.items[`${dayKey}T00:00:00`] === false;
