import { isSameMinute } from 'app/answers';
import type { DailyLine } from '../schedule/data/dailySchedule';
import type { EncounterDetails } from '../types';

/** What the day said of a case, by its key. */
export type ListedCases = Record<string, ListedCase | undefined>;

interface ListedCase {
  room: string;
  start?: string;
  end?: string;
  team: readonly string[];
}

export const listCases = (lines: readonly DailyLine[]): ListedCases =>
  Object.fromEntries(
    lines.flatMap((line) => {
      if (!('encounterKey' in line)) return [];
      const { room, start, end, team } = line;
      return [[line.encounterKey, { room: room.Name, start, end, team }]];
    }),
  );

/** Whoever has seen a case in another room, or with other people, finds it there on the way back, too. */
export function isListedOtherwise(encounter: EncounterDetails, listed?: ListedCase): boolean {
  if (!listed) return false;
  const team = encounter.Assignments.items.map((one) => one.EncounterStaffMember?.StaffMemberKey);
  return (
    encounter.Room.Name !== listed.room ||
    !isSameMinute(encounter.StartTimeLocal, listed.start) ||
    !isSameMinute(encounter.EndTimeLocal, listed.end) ||
    !listed.team.every((key) => team.includes(key))
  );
}
