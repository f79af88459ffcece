import { isDefined } from 'app/foundation/records';
import { isFilteredFromDailySearch } from 'app/schedule';
import type { StaffDto } from 'app/schedule/state';
import { groupBy } from 'es-toolkit/array';
import type { CapacityScheduleDto } from './capacitySchedule';

/**
 * Who matches, by their own names, rooms, tasks and the first person named in each of their cases. That
 * person's name stays on show there, whoever else the search hides.
 */
export function determineFilteredStaffMemberKeys(
  { staffMembers, rooms, tasks, scheduleEntries, staffEncounters }: CapacityScheduleDto,
  searchText: string,
): { filteredStaffMemberKeys: string[]; roleStaffMemberKeysSet: Set<string> } {
  // Of two records with the same key, the first one counts.
  const staff = new Map<string, StaffDto>();
  for (const member of staffMembers ?? []) {
    if (member && !staff.has(member.staffKey)) staff.set(member.staffKey, member);
  }
  const allEncounters = (staffEncounters ?? []).filter(isDefined);
  const keysOfFirst = allEncounters
    .filter(({ staffMemberKey }) => staff.has(staffMemberKey))
    .map(({ roleStaffMemberKeys }) => roleStaffMemberKeys?.[0])
    .filter(isDefined);
  const roleStaffMemberKeysSet = new Set(keysOfFirst);
  const keys = [...staff.keys()];
  if (!searchText.trim()) return { filteredStaffMemberKeys: keys, roleStaffMemberKeysSet };

  const roomNames = new Map(
    (rooms ?? []).filter(isDefined).map((room) => [room.roomKey, room.abbreviation]),
  );
  const encounters = groupBy(allEncounters, ({ staffMemberKey }) => staffMemberKey);
  const entries = groupBy((scheduleEntries ?? []).filter(isDefined), ({ staffKey }) => staffKey);

  function isMatch(key: string): boolean {
    const own = encounters[key] ?? [];
    const withNamed = own.flatMap((encounter) => {
      const named = staff.get(encounter.roleStaffMemberKeys?.[0] ?? '');
      return named ? [{ encounter, named }] : [];
    });
    return !isFilteredFromDailySearch(searchText, {
      staffMember: staff.get(key),
      rooms: own.map(({ roomKey }) => roomNames.get(roomKey) ?? ''),
      taskNames: (entries[key] ?? []).map(({ taskKey }) => tasks?.[taskKey]?.name ?? ''),
      roleAbbreviation:
        withNamed.find(({ encounter }) => encounter.roleAbbreviation)?.encounter.roleAbbreviation ??
        '',
      roleStaffMembers: withNamed.map(({ named }) => named),
    });
  }
  return { filteredStaffMemberKeys: keys.filter(isMatch), roleStaffMemberKeysSet };
}
