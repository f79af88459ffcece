import { DozaraDate } from 'app/foundation/dates';
import {
  OccurrenceRangeType,
  type OfDays,
  type ScheduleStaffTarget,
  type StaffTargetPeriod,
} from './api';

/** Periods loaded on either side of the day's, so that the arrows know their neighbours. */
const STAFF_TARGET_PERIODS_PADDING = 2;

export interface PeriodRange {
  startDay: DozaraDate;
  endDay: DozaraDate;
}

export const listTargetsInEffect = (targets: readonly ScheduleStaffTarget[], day: DozaraDate) =>
  targets.filter(holds(day));

const holds =
  (day: DozaraDate) =>
  ({ startDate, endDate }: OfDays) =>
    day.isSameDayOrAfter(new DozaraDate(startDate)) &&
    (!endDate || day.isSameDayOrBefore(new DozaraDate(endDate)));

/** The choice may have been made in another company, or for a target that has ended since. */
export const getSelectedStaffTarget = (
  targets: readonly ScheduleStaffTarget[],
  selectedKey: number | null,
) =>
  targets.find(({ scheduleStaffTargetKey }) => scheduleStaffTargetKey === selectedKey) ??
  targets[0];

function getNextPeriod(date: DozaraDate, type: OccurrenceRangeType, count: number) {
  switch (type) {
    case OccurrenceRangeType.Weeks:
      return date.addWeeks(count);
    case OccurrenceRangeType.Months:
      return date.addMonths(count);
    case OccurrenceRangeType.Years:
      return date.addYears(count);
    default:
      return date;
  }
}

/** Never shrinks, and grows by whole months: whoever scrolls through the days asks rarely. */
export function widenRange(
  range: PeriodRange | undefined,
  day: DozaraDate,
  { occurrenceRangeType, occurrenceRangeValue }: ScheduleStaffTarget,
): PeriodRange {
  const move = (periods: number) =>
    getNextPeriod(day, occurrenceRangeType, periods * occurrenceRangeValue);
  const startDay = move(-STAFF_TARGET_PERIODS_PADDING).startOf('month');
  const endDay = move(STAFF_TARGET_PERIODS_PADDING).endOf('month');
  if (!range) return { startDay, endDay };

  const isEarlier = startDay.isBefore(range.startDay);
  const isLater = endDay.isAfter(range.endDay);
  return isEarlier || isLater
    ? {
        startDay: isEarlier ? startDay : range.startDay,
        endDay: isLater ? endDay : range.endDay,
      }
    : range;
}

/** A day that two periods share belongs to the first. */
export const findPeriod = (periods: readonly StaffTargetPeriod[], day: DozaraDate) =>
  periods.findIndex(holds(day));

/** The first day that belongs to this period and not to the one before. */
export function getDayToShow(periods: readonly StaffTargetPeriod[], position: number) {
  const period = periods[position];
  if (!period) return undefined;
  const firstDay = new DozaraDate(period.startDate);
  const isShared = findPeriod(periods, firstDay) !== position;
  return isShared ? firstDay.addDays(1) : firstDay;
}

export function describeProgress({ staffTarget }: StaffTargetPeriod) {
  if (!staffTarget) return 'No Active Target';
  const { mobileTarget } = staffTarget;
  const actualValue = staffTarget.actualValue ?? 0;
  return mobileTarget ? `${actualValue} of ${mobileTarget}` : `${actualValue}`;
}
