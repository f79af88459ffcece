import {
  EntryType,
  getStaffDisplayName,
  nameWithCode,
  StaffDisplayFormat,
  SwapMarketSwapType,
} from 'app/foundation/sharedTypes';
import type { ScheduleListItem, StaffMember } from '../../data/listItem';
import { getStackedTime, isSwapMarkShown, type TimedRow } from './entryLayout';

interface RowLook {
  timeFormat?: string;
  staffFormat?: StaffDisplayFormat;
  isAvailableShiftsSchedule: boolean;
  isNoCreditShown: boolean;
}

/** Everything that a row shows, in words: when, what, who, then its marks. */
export function describeEntry(entry: ScheduleListItem, look: RowLook): string {
  const { StaffMember: staff, Task: task, Surgeon: surgeon } = entry;
  return [
    describeTime(entry, look.timeFormat),
    task && nameWithCode(task),
    surgeon,
    staff && describeStaff(staff, look.staffFormat),
    ...describeMarks(entry, look),
  ]
    .filter(Boolean)
    .join(', ');
}

/** Such as "7:00 AM to 7:00 PM"; empty where no time is shown. */
export function describeTime(entry: TimedRow, timeFormat: string | undefined): string {
  const { top, bottom } = getStackedTime(entry, timeFormat);
  if (!bottom) return top === '-' ? '' : top;
  const isRange = /\d/.test(top);
  return [top, bottom].map(toSpokenTime).join(isRange ? ' to ' : ' ');
}

/** A voice makes a word of "7:30a". */
function toSpokenTime(time: string): string {
  return time.replace(
    /(\d)([ap])$/,
    (_text, minutes, half) => `${minutes} ${half === 'a' ? 'AM' : 'PM'}`,
  );
}

function describeStaff(staff: StaffMember, format: StaffDisplayFormat | undefined): string {
  if (format !== undefined) return getStaffDisplayName(staff, format);
  const { FirstName, LastName, Abbreviation, IsOpenShift } = staff;
  if (IsOpenShift)
    return `open shift ${getStaffDisplayName(staff, StaffDisplayFormat.Abbreviation)}`;
  return [FirstName, LastName, Abbreviation].filter(Boolean).join(' ');
}

function describeMarks(entry: ScheduleListItem, look: RowLook): (string | false | undefined)[] {
  const isRequest = entry.ScheduleEntryType === EntryType.Request;
  return [
    entry.IsOnNow && 'on now',
    isSwapMarkShown(entry) && describeSwap(entry, look.isAvailableShiftsSchedule),
    isRequest && (entry.IsPendingRejection ? 'request, pending rejection' : 'request'),
    entry.IsStruck && 'struck',
    entry.HasNote && 'has a note',
    look.isNoCreditShown && 'no credit',
    entry.IsTagged && 'tagged',
  ];
}

function describeSwap({ SwapMarketSwapType: type }: ScheduleListItem, isAvailable: boolean) {
  if (!isAvailable || type === undefined) return 'on the swap market';
  return type === SwapMarketSwapType.TwoWay ? 'two-way swap' : 'one-way swap';
}
