import { AssignmentConflictType } from 'app/conflicts/state';
import { DozaraDate, listDays } from 'app/foundation/dates';
import {
  RequestAvailabilityTypes,
  RequestConfigurationTaskDateSelectionType,
} from 'app/foundation/sharedTypes';
import { reasonsOf } from 'app/schedule';
import {
  NO_DAYS,
  type RequestAvailabilityItem,
  type RequestCalendarState,
  type RequestSchedule,
} from '../state';

/** What decides which days can be chosen. */
export interface DayRules {
  schedule: RequestSchedule;
  requestingType: RequestConfigurationTaskDateSelectionType;
  /** The person may ask for days that the rules block. */
  isBypassRequestRulesEnabled: boolean;
}

interface PressedDay {
  /** The days as they are chosen now; the very same when the press changed nothing. */
  chosen: RequestCalendarState;
  /** Why the day can't be had, or not for certain. */
  message?: string;
}

const { RangeOfDates } = RequestConfigurationTaskDateSelectionType;
const { Valid, Waitlist, Invalid } = RequestAvailabilityTypes;

/** All that a press on a day ("YYYY-MM-DD") does. While days are chosen, a range may have no end yet. */
export function pressDay(chosen: RequestCalendarState, day: string, rules: DayRules): PressedDay {
  // Nobody knows yet whether it is free.
  if (!rules.schedule.days.has(day)) return { chosen };

  const item = rules.schedule.availability.get(day);
  const isRange = rules.requestingType === RangeOfDates;
  // What is blocked since it was chosen can still be given up.
  if (!isRange && chosen.selectedDays.includes(day)) return { chosen: withoutDay(chosen, day) };
  if (item && !isRequestValidForSubmit(item, rules)) return { chosen, message: refusalOf(item) };
  if (!isRange) return { chosen: withDay(chosen, day), message: item && reasonsOf(item) };

  const range = getSelectedDateRange(day, chosen);
  return areAllInRangeAreValidForSubmit(range, rules)
    ? { chosen: { ...NO_DAYS, ...range }, message: item && reasonsOf(item) }
    : { chosen, message: 'Blocked date in selected range' };
}

const refusalOf = (item: RequestAvailabilityItem) =>
  reasonsOf(item) ||
  (item.AvailabilityType === Invalid ? 'This day is unavailable.' : 'This day is blocked.');

/** One day by itself. */
function isRequestValidForSubmit(
  item: RequestAvailabilityItem | undefined,
  { isBypassRequestRulesEnabled }: Pick<DayRules, 'isBypassRequestRulesEnabled'>,
): boolean {
  return !item || isFree(item) || (isBypassRequestRulesEnabled && !isTaskInactive(item));
}

/** A range may also span days on which there is no such shift. */
function areAllInRangeAreValidForSubmit(
  { startDate, endDate }: DateRange,
  { schedule, isBypassRequestRulesEnabled }: DayRules,
): boolean {
  if (!endDate || isBypassRequestRulesEnabled) return true;
  return listRange({ startDate, endDate }).every((day) => {
    const item = schedule.availability.get(day);
    return !item || isFree(item) || isTaskInactive(item);
  });
}

type DateRange = Pick<RequestCalendarState, 'startDate' | 'endDate'>;

/** The first press begins a range, the second ends it on either side, the third begins another. */
function getSelectedDateRange(day: string, { startDate, endDate }: DateRange): DateRange {
  if (!startDate || endDate) return { startDate: day };
  return day < startDate ? { startDate: day, endDate: startDate } : { startDate, endDate: day };
}

/** The days that a request is for: picked one by one, or all of a range. */
export const listChosenDays = (chosen: RequestCalendarState): readonly string[] =>
  chosen.selectedDays.length ? chosen.selectedDays : listRange(chosen);

function listRange({ startDate, endDate = startDate }: DateRange): string[] {
  return startDate && endDate ? listDays(new DozaraDate(startDate), new DozaraDate(endDate)) : [];
}

/** The days that are drawn as chosen. Of a range, those that can be asked for. */
export function getPickedDays(chosen: RequestCalendarState, rules: DayRules): ReadonlySet<string> {
  const { availability } = rules.schedule;
  const ofRange = listRange(chosen).filter((day) =>
    isRequestValidForSubmit(availability.get(day), rules),
  );
  return new Set([...chosen.selectedDays, ...ofRange]);
}

export const hasChosenDays = ({ startDate, selectedDays }: RequestCalendarState) =>
  startDate !== undefined || selectedDays.length > 0;

/** As the request keeps them, with those marked that are full by what is known now. */
export function finishChoice(
  { startDate, endDate = startDate, selectedDays, selectedWaitlistDays }: RequestCalendarState,
  { days, availability }: RequestSchedule,
): RequestCalendarState {
  const isFull = (day: string) =>
    days.has(day)
      ? availability.get(day)?.AvailabilityType === Waitlist
      : selectedWaitlistDays.includes(day);
  return { startDate, endDate, selectedDays, selectedWaitlistDays: selectedDays.filter(isFull) };
}

const withDay = (chosen: RequestCalendarState, day: string): RequestCalendarState => ({
  ...chosen,
  selectedDays: [...chosen.selectedDays, day].sort(),
});

const withoutDay = (chosen: RequestCalendarState, day: string): RequestCalendarState => ({
  ...chosen,
  selectedDays: chosen.selectedDays.filter((other) => other !== day),
});

const isFree = ({ AvailabilityType }: RequestAvailabilityItem) =>
  AvailabilityType === Valid || AvailabilityType === Waitlist;

/** The reason that nobody may pass over. */
const isTaskInactive = ({ ConflictReasons }: RequestAvailabilityItem) =>
  ConflictReasons.some(
    ({ ConflictType }) => ConflictType === AssignmentConflictType.TaskShiftInactive,
  );
