import { type DozaraDate, getToday } from 'app/foundation/dates';
import { ScheduleModeType, type WeekDisplayType } from 'app/foundation/sharedTypes';
import { ScheduleDateUpdateSource } from '../../state/context';
import type { ScheduleViewType } from '../../state/scheduleViews';

export const LIST_VIEW_WEEKS_TO_FETCH = 4;
const LIST_VIEW_WEEKS_FETCH_BUFFER = 2;
/** As many rows as the month calendar has. */
const CALENDAR_VIEW_WEEKS_TO_SHOW = 6;

export enum RangeResetType {
  ResetToToday = 0,
  ResetToSelectedDate = 1,
}

/** Both days count. */
export interface DateRange {
  rangeStart: DozaraDate;
  rangeEnd: DozaraDate;
}

export interface CurrentDateRanges {
  /** What the screen covers. */
  viewRange: DateRange;
  fetchMetadata: {
    range: DateRange;
    scheduleMode: ScheduleModeType;
    /** Whether the answer replaces all that is held, or extends it. */
    replace: boolean;
  };
}

function getStartDateForScheduleView(
  date: DozaraDate,
  mode: ScheduleModeType,
  _viewType: ScheduleViewType,
  weekDisplayType: WeekDisplayType,
): DozaraDate {
  return mode === ScheduleModeType.Month
    ? date.startOf('month').startOfWeek(weekDisplayType)
    : date;
}

function getEndDateForScheduleView(
  date: DozaraDate,
  mode: ScheduleModeType,
  _viewType: ScheduleViewType,
  weekDisplayType: WeekDisplayType,
  rangeStart: DozaraDate,
): DozaraDate {
  if (mode !== ScheduleModeType.Month) return date.addWeeks(LIST_VIEW_WEEKS_TO_FETCH);

  const monthEnd = date.endOf('month').endOfWeek(weekDisplayType);
  const missingWeeks = CALENDAR_VIEW_WEEKS_TO_SHOW - monthEnd.weeksSince(rangeStart);
  return missingWeeks > 0 ? monthEnd.addWeeks(missingWeeks).endOfWeek(weekDisplayType) : monthEnd;
}

export function getInitialRangeValue(
  date: DozaraDate,
  mode: ScheduleModeType,
  viewType: ScheduleViewType,
  weekDisplayType: WeekDisplayType,
  reset: RangeResetType,
): CurrentDateRanges {
  const today = getToday();
  const isToDate = reset === RangeResetType.ResetToSelectedDate;
  const startBasis = isToDate || date.isBefore(today) ? date : today;
  const endBasis = isToDate ? date : today;

  const rangeStart = getStartDateForScheduleView(startBasis, mode, viewType, weekDisplayType);
  const end = getEndDateForScheduleView(endBasis, mode, viewType, weekDisplayType, rangeStart);
  const range = { rangeStart, rangeEnd: endBasis.isAfter(end) ? endBasis : end };
  return { viewRange: range, fetchMetadata: { range, scheduleMode: mode, replace: true } };
}

/** The user chose a day: the list begins there, even inside the current window. */
const CHOSEN_BY_USER = new Set<ScheduleDateUpdateSource | undefined>([
  ScheduleDateUpdateSource.DatePickerHeader,
  ScheduleDateUpdateSource.HorizontalDatePickerScroll,
  ScheduleDateUpdateSource.HorizontalDatePickerTap,
  ScheduleDateUpdateSource.CalendarViewTap,
  ScheduleDateUpdateSource.CalendarViewSwipe,
  ScheduleDateUpdateSource.HybridDatePickerChange,
]);

/** Nothing while the current window will do. */
export function getNextDateRange(
  mode: ScheduleModeType,
  date: DozaraDate,
  current: CurrentDateRanges,
  viewType: ScheduleViewType,
  weekDisplayType: WeekDisplayType,
  source: ScheduleDateUpdateSource | undefined,
): CurrentDateRanges | undefined {
  const { viewRange, fetchMetadata } = current;
  const createFresh = () =>
    getInitialRangeValue(date, mode, viewType, weekDisplayType, RangeResetType.ResetToSelectedDate);

  if (mode === ScheduleModeType.Month) {
    const fresh = createFresh();
    return isSameDateRange(fresh.viewRange, viewRange) ? undefined : fresh;
  }

  const fetchedEnd = fetchMetadata.range.rangeEnd;
  const isOutside = date.isBefore(viewRange.rangeStart) || date.isAfter(fetchedEnd);
  if (isOutside || CHOSEN_BY_USER.has(source)) return createFresh();

  if (!date.addWeeks(LIST_VIEW_WEEKS_FETCH_BUFFER).isAfter(fetchedEnd)) return undefined;
  const range = {
    rangeStart: viewRange.rangeEnd,
    rangeEnd: date.addWeeks(LIST_VIEW_WEEKS_TO_FETCH),
  };
  return { viewRange, fetchMetadata: { range, scheduleMode: mode, replace: false } };
}

export function isSameDateRange(one: DateRange, other: DateRange): boolean {
  return one.rangeStart.isSameDayAs(other.rangeStart) && one.rangeEnd.isSameDayAs(other.rangeEnd);
}
