import type { ScheduleListItem, StaffMember, Task } from './listItem';

interface Names {
  firstName?: string;
  lastName?: string;
  abbreviation?: string;
}

/** One person's row of the daily schedule. */
interface DailyStaffRow {
  staffMember?: Names;
  rooms?: readonly string[];
  taskNames?: readonly string[];
  roleAbbreviation?: string;
  roleStaffMembers?: readonly Names[];
}

export function isFilteredFromDailySearch(
  searchText: string | undefined,
  {
    staffMember,
    rooms = [],
    taskNames = [],
    roleAbbreviation,
    roleStaffMembers = [],
  }: DailyStaffRow,
): boolean {
  const needle = toNeedle(searchText);
  if (needle === '') return false;
  const names = (person?: Names) => [person?.firstName, person?.lastName, person?.abbreviation];
  const texts = [
    ...names(staffMember),
    ...rooms,
    ...taskNames,
    roleAbbreviation,
    ...roleStaffMembers.flatMap(names),
  ];
  return !joined(texts).includes(needle);
}

/** Runs with each letter typed, over up to tens of thousands of entries. */
export function searchEntries(
  searchText: string,
  entries: readonly ScheduleListItem[],
): readonly ScheduleListItem[] {
  const needle = toNeedle(searchText);
  if (needle === '') return entries;

  // Entries share their records, so there are far fewer pairs of a task and a person than entries.
  const known = new Map<Task, Map<StaffMember | undefined, boolean>>();
  return entries.filter((entry) => {
    if (entry.Surgeon) return haystackOf(entry).includes(needle);
    let ofTask = known.get(entry.Task);
    if (!ofTask) {
      ofTask = new Map();
      known.set(entry.Task, ofTask);
    }
    let isMatch = ofTask.get(entry.StaffMember);
    if (isMatch === undefined) {
      isMatch = haystackOf(entry).includes(needle);
      ofTask.set(entry.StaffMember, isMatch);
    }
    return isMatch;
  });
}

function haystackOf({ Task, StaffMember, Surgeon }: ScheduleListItem): string {
  return joined([
    Task?.Name,
    Task?.Abbreviation,
    StaffMember?.FirstName,
    StaffMember?.LastName,
    StaffMember?.Abbreviation,
    Surgeon,
  ]);
}

/** A search may run from one text into the next, such as from a first name into the last. */
function joined(texts: readonly (string | undefined)[]): string {
  return texts
    .map((text) => text ?? '')
    .join(' ')
    .toLowerCase();
}

function toNeedle(searchText: string | undefined): string {
  return (searchText ?? '').trim().toLowerCase();
}
