import { DateFormatPatterns } from 'app/foundation/dates';
import { TimeDisplayFormatType } from 'app/foundation/sharedTypes';
import { ENCOUNTER_DEFAULT_ROOM_ASSIGNMENT_PREFIX } from '../theme/uiConstants';

type Text = string | null | undefined;

interface ShownTimes {
  ShowStartTime?: boolean | null;
  ShowEndTime?: boolean | null;
}

export interface TimedEntry {
  Task?: ShownTimes | null;
  StartDateTimeLocal?: Text;
  EndDateTimeLocal?: Text;
}

interface StackedTime {
  top: string;
  bottom?: string;
}

export function formatColor(color: Text, alphaSuffix = ''): string | undefined {
  if (color === null || color === undefined) return undefined;
  if (color === '0') return '#000';
  return `${color.startsWith('#') ? '' : '#'}${color}${alphaSuffix}`;
}

/**
 * Works on the text alone: lists write thousands of times, and a wall-clock text that becomes a date
 * can end up in another hour.
 */
export function formatTimeComponent(
  dateTime: string,
  format: string,
  isAlwaysShowingMinutes = false,
): string {
  const [hourText = '', minutes = ''] = dateTime.slice(dateTime.indexOf('T') + 1).split(':');
  // A day may end at 24:00: that is midnight, not noon.
  const hour = Number.parseInt(hourText, 10) % 24;
  // However a company writes its pattern: a shift without a time would be a shift missed.
  if (format.includes('H')) return `${hour}:${minutes}`;
  if (!format.includes('h')) return '';
  const hasMinutes = isAlwaysShowingMinutes || Number.parseInt(minutes, 10) !== 0;
  return `${hour % 12 || 12}${hasMinutes ? `:${minutes}` : ''}${hour < 12 ? 'a' : 'p'}`;
}

export function formatScheduleEntryTime(
  { Task, StartDateTimeLocal, EndDateTimeLocal }: TimedEntry,
  fallback?: string,
  format?: string,
): string {
  return formatGenericTimeRange(StartDateTimeLocal, EndDateTimeLocal, Task, fallback, format);
}

export const formatScheduleEntryTaskTime = formatScheduleEntryTime;

export function formatGenericTimeRange(
  start: Text,
  end: Text,
  task: ShownTimes | null | undefined,
  fallback = '',
  format: string = DateFormatPatterns.hourMinute12Hour,
  isAlwaysShowingMinutes = false,
): string {
  const startTime =
    task?.ShowStartTime && start ? formatTimeComponent(start, format, isAlwaysShowingMinutes) : '';
  const endTime =
    task?.ShowEndTime && end ? `-${formatTimeComponent(end, format, isAlwaysShowingMinutes)}` : '';
  return startTime + endTime || fallback;
}

export function formatStackedScheduleTime(
  { Task, StartDateTimeLocal: start, EndDateTimeLocal: end }: TimedEntry,
  top = '-',
  format: string = DateFormatPatterns.hourMinute12Hour,
): StackedTime {
  const startTime = Task?.ShowStartTime && start ? formatTimeComponent(start, format, true) : null;
  const endTime = Task?.ShowEndTime && end ? formatTimeComponent(end, format, true) : null;
  if (startTime !== null && endTime !== null) return { top: startTime, bottom: endTime };
  if (startTime !== null) return { top: 'Start', bottom: startTime };
  return endTime === null ? { top } : { top: 'End', bottom: endTime };
}

export function getTimeFormatFromTimeDisplayFormat(timeDisplayFormat: Text): string {
  return timeDisplayFormat === TimeDisplayFormatType.Hour24 || timeDisplayFormat === 'On24Hour'
    ? DateFormatPatterns.time24hrWithSingleLowerCase
    : DateFormatPatterns.hourMinute12HourLower;
}

/** Some entries say how their times are written; for all others the company does. */
export function timeFormatOf<CompanyFormat extends string | undefined>(
  { TimeDisplayFormat }: { TimeDisplayFormat?: Text },
  companyFormat: CompanyFormat,
): string | CompanyFormat {
  return TimeDisplayFormat ? getTimeFormatFromTimeDisplayFormat(TimeDisplayFormat) : companyFormat;
}

export function formatScheduleEntryTimeFromTimeDisplayFormat(
  entry: TimedEntry,
  fallback = '-',
  timeDisplayFormat?: Text,
): string {
  return formatScheduleEntryTime(
    entry,
    fallback,
    getTimeFormatFromTimeDisplayFormat(timeDisplayFormat),
  );
}

export function formatStackedScheduleTimeFromTimeDisplayFormat(
  entry: TimedEntry,
  top = '-',
  timeDisplayFormat?: Text,
): StackedTime {
  return formatStackedScheduleTime(
    entry,
    top,
    getTimeFormatFromTimeDisplayFormat(timeDisplayFormat),
  );
}

export function formatDefaultRoomAssignmentForStackedScheduleTime(bottom: string): StackedTime {
  return { top: ENCOUNTER_DEFAULT_ROOM_ASSIGNMENT_PREFIX, bottom };
}

export function getDefaultRoomAssignmentDescription(
  { PluralTerm }: { PluralTerm?: Text },
  isPrefixed = false,
): string | undefined {
  if (!PluralTerm) return undefined;
  return isPrefixed ? `${ENCOUNTER_DEFAULT_ROOM_ASSIGNMENT_PREFIX} ${PluralTerm}` : PluralTerm;
}
