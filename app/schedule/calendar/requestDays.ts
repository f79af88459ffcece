/*
 * Holds the rules for choosing the days of a request, as functions that change none of their
 * arguments. Availability items become a map by day, against which each press is checked; a press
 * gives a whole new selection, or nothing when it is refused. A selection is either a list of
 * single days or a range, depending on the requesting type. Kept data can be turned back into a
 * selection, and a selection into the keys of the days to draw.
 */
import { AssignmentConflictType } from 'app/conflicts/state';
import { DozaraDate } from 'app/foundation/dates';
import {
  RequestAvailabilityTypes,
  RequestConfigurationTaskDateSelectionType,
} from 'app/foundation/sharedTypes';
import { type ScheduleViewType, ScheduleViewTypes } from '../state/scheduleViews';

export interface RequestAvailabilityItem {
  Date: string;
  AvailabilityType: RequestAvailabilityTypes;
  ConflictReasons: readonly { ConflictType: number }[];
}

/** By "YYYY-MM-DD". A day without an item can be asked for. */
export type AvailabilityMap = ReadonlyMap<string, RequestAvailabilityItem>;

/**
 * In a range `selectedDays` is empty, and a start without an end means that the second press is
 * still to come.
 */
export interface RequestSelection {
  /** In the order in which they were pressed. */
  selectedDays: readonly DozaraDate[];
  selectedDateRangeStart?: DozaraDate;
  selectedDateRangeEnd?: DozaraDate;
}

/** What the request keeps of its days while other screens are open. */
export interface RequestCalendarState {
  startDate?: string;
  endDate?: string;
  selectedDays?: readonly DozaraDate[];
}

type SelectionType = RequestConfigurationTaskDateSelectionType | undefined;

const { RangeOfDates, SpecificDatesAndGuidedRequesting } =
  RequestConfigurationTaskDateSelectionType;

const keyOf = (day: DozaraDate) => day.formatAsYearMonthDay();

export function buildRequestAvailabilityData(
  items: readonly RequestAvailabilityItem[],
  viewType: ScheduleViewType,
): AvailabilityMap {
  // Other views get an empty map.
  if (viewType !== ScheduleViewTypes.RequestAvailability) return new Map();
  // Keys are rebuilt through `DozaraDate`, so that they match those used for lookups. Of two items
  // for the same day, the later one stays.
  return new Map(items.map((item) => [keyOf(new DozaraDate(item.Date)), item]));
}

/** One day by itself. */
export function isRequestValidForSubmit(
  item: RequestAvailabilityItem | undefined,
  isBypassRequestRulesEnabled: boolean,
): boolean {
  // The bypass lifts every conflict except an inactive shift.
  return !item || isFree(item) || (isBypassRequestRulesEnabled && !isTaskInactive(item));
}

/** A range may also span days on which there is no such shift. */
export function areAllInRangeAreValidForSubmit(
  availability: AvailabilityMap,
  isBypassRequestRulesEnabled: boolean,
  start?: DozaraDate,
  end?: DozaraDate,
): boolean {
  // A range without an end passes, as its one day was already checked when it was pressed.
  if (!start || !end || isBypassRequestRulesEnabled) return true;
  for (let day = start; day.isSameDayOrBefore(end); day = day.addDays(1)) {
    const item = availability.get(keyOf(day));
    // Inactive days are passed over here, although one can't be pressed by itself; `getPickedDays`
    // leaves them out of what is drawn.
    if (item && !isFree(item) && !isTaskInactive(item)) return false;
  }
  return true;
}

function isFree({ AvailabilityType }: RequestAvailabilityItem): boolean {
  const { Valid, Waitlist } = RequestAvailabilityTypes;
  // A place on the waitlist can be asked for too, so it counts as free.
  return AvailabilityType === Valid || AvailabilityType === Waitlist;
}

/** The reason that nobody may pass over. */
function isTaskInactive({ ConflictReasons }: RequestAvailabilityItem): boolean {
  return ConflictReasons.some(
    ({ ConflictType }) => ConflictType === AssignmentConflictType.TaskShiftInactive,
  );
}

/** What is selected once a day was pressed, or nothing when the rules refuse it. */
export function getSelectedDatesOrRanges(
  day: DozaraDate,
  availability: AvailabilityMap,
  isBypassRequestRulesEnabled: boolean,
  requestingType: SelectionType,
  selection: RequestSelection,
): RequestSelection | undefined {
  const item = availability.get(keyOf(day));
  // Comes before the toggle, so a day that the rules refuse can't be taken off by a press either.
  if (!isRequestValidForSubmit(item, isBypassRequestRulesEnabled)) return undefined;

  if (requestingType !== RangeOfDates) {
    // Pressing toggles: with the 3rd and 5th selected, the 8th leaves both others and is added,
    // while the 3rd leaves one and is thereby removed.
    const others = selection.selectedDays.filter((other) => !other.isSameDayAs(day));
    const isNew = others.length === selection.selectedDays.length;
    return { selectedDays: isNew ? [...others, day] : others };
  }
  const [start, end] = getSelectedDateRange(day, selection);
  const isAllowed = areAllInRangeAreValidForSubmit(
    availability,
    isBypassRequestRulesEnabled,
    start,
    end,
  );
  return isAllowed
    ? { selectedDays: [], selectedDateRangeStart: start, selectedDateRangeEnd: end }
    : undefined;
}

function getSelectedDateRange(
  day: DozaraDate,
  { selectedDateRangeStart: start, selectedDateRangeEnd: end }: RequestSelection,
): [DozaraDate, DozaraDate?] {
  // The first press, or one after a finished range, starts anew.
  if (!start || end) return [day];
  // Keeps start before end: after the 10th, pressing the 7th gives 7 to 10. Pressing the 10th
  // again gives a range of one day.
  return start.isAfterDay(day) ? [day, start] : [start, day];
}

export function setPersistingDatesOrRanges(
  { startDate, endDate, selectedDays = [] }: RequestCalendarState,
  requestingType: SelectionType,
): RequestSelection {
  // Needs both dates; a range kept with only one of them comes back as an empty selection.
  if (requestingType === RangeOfDates && startDate && endDate) {
    return {
      selectedDays: [],
      selectedDateRangeStart: new DozaraDate(startDate),
      selectedDateRangeEnd: new DozaraDate(endDate),
    };
  }
  return { selectedDays: requestingType === SpecificDatesAndGuidedRequesting ? selectedDays : [] };
}

/** The days that are drawn as picked. Of a range, those that can be asked for. */
export function getPickedDays(
  selection: RequestSelection,
  availability: AvailabilityMap,
  isBypassRequestRulesEnabled: boolean,
): ReadonlySet<string> {
  // A range that has only its start is drawn as that single day.
  const { selectedDateRangeStart: start, selectedDateRangeEnd: end = start } = selection;
  const keys = selection.selectedDays.map(keyOf);
  if (start && end) {
    for (let day = start; day.isSameDayOrBefore(end); day = day.addDays(1)) {
      const key = keyOf(day);
      if (isRequestValidForSubmit(availability.get(key), isBypassRequestRulesEnabled)) {
        keys.push(key);
      }
    }
  }
  // Days in a range that fail the check leave gaps in the band.
  return new Set(keys);
}
