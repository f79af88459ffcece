import {
  codeOf,
  EntryType,
  getStaffDisplayName,
  StaffDisplayFormat,
} from 'app/foundation/sharedTypes';
import { scheduleFormatters } from 'app/kit';
import type { ScheduleListItem } from '../../data/listItem';

export const SINGLE_LINE_ENTRY_HEIGHT = 50;
export const TWO_LINE_ENTRY_HEIGHT = 80;
export const ICON_SIZE = 16;
export const MIN_TIME_WIDTH = 50;

const POINTS_PER_CHARACTER = 8;
const BRACKETS_LENGTH = 3;
const SWAP_ICON_WIDTH = 20;
const ON_NOW_WIDTH = 25;
/** The time column's margins and the marks at the end of a row. */
const WIDTH_BESIDE_TIME = 100;

type Entry = ScheduleListItem;

/** For the time column of all rows. Clock times always fit; what can be wider is the word for rooms. */
export function calculateWidestTimeEntry(entries: readonly Entry[]): number {
  let longest = 0;
  for (const { PluralTerm } of entries) {
    if (PluralTerm && PluralTerm.length > longest) longest = PluralTerm.length;
  }
  return Math.max(longest * POINTS_PER_CHARACTER, MIN_TIME_WIDTH);
}

export function getAvailableWidth(windowWidth: number, widestTimeEntry: number): number {
  return windowWidth - (widestTimeEntry + WIDTH_BESIDE_TIME);
}

/** Whatever has a start and an end, in a schedule or beside it. */
export type TimedRow = scheduleFormatters.TimedEntry &
  Partial<Pick<Entry, 'PluralTerm' | 'TimeDisplayFormat'>>;

export function getStackedTime(entry: TimedRow, timeFormat: string | undefined) {
  const { PluralTerm, TimeDisplayFormat } = entry;
  if (PluralTerm) {
    return scheduleFormatters.formatDefaultRoomAssignmentForStackedScheduleTime(PluralTerm);
  }
  return TimeDisplayFormat
    ? scheduleFormatters.formatStackedScheduleTimeFromTimeDisplayFormat(
        entry,
        undefined,
        TimeDisplayFormat,
      )
    : scheduleFormatters.formatStackedScheduleTime(entry, undefined, timeFormat);
}

export function isSwapMarketItem(entry: Entry): boolean {
  return entry.ScheduleEntryType === EntryType.SwapMarketItem || Boolean(entry.IsSwapMarketItem);
}

export function isSwapMarkShown(entry: Entry): boolean {
  return isSwapMarketItem(entry) && !entry.IsBlockedSwapMarketItemHideIcon;
}

/** Cases, encounters and rooms keep the abbreviation, whatever an organisation's quick link asks for. */
export function getStaffFormat(
  { DailyCaseKey, EncounterKey, RoomAssignmentKey }: Entry,
  quickLinkFormat: StaffDisplayFormat | undefined,
): StaffDisplayFormat | undefined {
  return DailyCaseKey || EncounterKey || RoomAssignmentKey ? undefined : quickLinkFormat;
}

/** Whatever their length. */
function isAlwaysOneLine({ ScheduleEntryType: type, StaffMember: staff, Task: task }: Entry) {
  return type === EntryType.UnassignedTask || type === EntryType.Capacity || !staff || !task;
}

export function isTwoLineEntry(
  entry: Entry,
  staffFormat: StaffDisplayFormat | undefined,
  availableWidth: number,
): boolean {
  const { StaffMember: staff, Task: task, Surgeon: surgeon } = entry;
  if (isAlwaysOneLine(entry) || !staff || !task) return false;
  const staffName = getStaffDisplayName(staff, staffFormat ?? StaffDisplayFormat.Abbreviation);
  if (!staffName) return false;

  const surgeonLength = surgeon ? surgeon.length + BRACKETS_LENGTH : 0;
  const textLength = staffName.length + codeOf(task).length + surgeonLength;
  return (
    availableWidth <
    textLength * POINTS_PER_CHARACTER +
      (isSwapMarketItem(entry) ? SWAP_ICON_WIDTH : 0) +
      (entry.IsOnNow ? ON_NOW_WIDTH : 0)
  );
}

/**
 * Chips side by side have room. Where the estimate took a name for shorter than it is, it breaks rather
 * than being cut; and a limit on lines costs the browser more than drawing the text.
 */
export function getChipLines(entry: Entry, isTwoLine: boolean): number {
  if (isTwoLine) return 1;
  return isAlwaysOneLine(entry) ? LINES_IN_ONE_ROW : UNLIMITED;
}

const LINES_IN_ONE_ROW = 2;
const UNLIMITED = 0;

/** The same for a row of nothing but a time and two chips, which stay side by side. */
export function getChipLinesInWindow(entry: Entry, windowWidth: number): number {
  const availableWidth = getAvailableWidth(windowWidth, MIN_TIME_WIDTH);
  return getChipLines(entry, isTwoLineEntry(entry, undefined, availableWidth));
}
