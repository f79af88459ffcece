import { describeLastDay } from 'app/foundation/dates';
import { isDefined } from 'app/foundation/records';
import {
  projectListStaffFromDto,
  projectStyle,
  type StaffMember,
  type Task,
} from 'app/schedule/state';
import { groupBy } from 'es-toolkit/array';
import { type Publication, publicationOf } from '../../publication';
import type { RelatedEncounter } from '../../types';
import type {
  CapacityEntryDto,
  CapacityRoomDto,
  CapacityScheduleDto,
  RoomAssignmentDto,
  StaffEncounterDto,
} from './capacitySchedule';
import { determineFilteredStaffMemberKeys } from './searchStaff';

/** What the screens of a day draw. */
export interface DailySchedule {
  rows: readonly DailyRow[];
  /** False once the search hides everybody. Who isn't planned here counts, but has no row. */
  isAnybodyShown: boolean;
  /** Something names nobody, so that no row can tell of it. */
  isIncomplete: boolean;
  /** What the day consists of, such as "Cases". */
  pluralTerm: string;
}

/** One person's day. */
export interface DailyRow {
  staffMember: StaffMember;
  entries: readonly DailyEntry[];
  /** Cases first, then rooms without one. */
  lines: readonly DailyLine[];
  /** Something lacks its task or room: without lines the person isn't free. */
  isIncomplete: boolean;
  /** Of the person's cases. */
  publication: Publication;
  /** What "Previous" and "Next" lead through from any of the lines. */
  related: readonly RelatedEncounter[];
}

export interface DailyEntry {
  Task: Task;
  StartDateTimeLocal?: string;
  EndDateTimeLocal?: string;
  DisplayName?: string;
  IsStruck: boolean;
}

interface Line {
  key: string;
  room: Task;
  isUnpublished: boolean;
  /** Who is named below the room, and what as. */
  names: readonly string[];
  roleIcon?: string;
  roleAbbreviation?: string;
}

interface EncounterLine extends Line {
  encounterKey: string;
  date: string;
  /** Wall-clock texts. */
  start?: string;
  end?: string;
  endsNextDay: boolean;
  /** The keys of those who are named. */
  team: readonly string[];
}

interface RoomLine extends Line {
  roomAssignmentKey: string;
}

export type DailyLine = EncounterLine | RoomLine;

/** For somebody whom the answer, or the search, leaves out. */
const UNNAMED = 'Assigned';

/**
 * Whatever lacks its person, task or room is left out, and the rest of the day is still there. The row of
 * the person tells that something is missing, or else the day does.
 */
export function projectDailySchedule(answer: CapacityScheduleDto, searchText = ''): DailySchedule {
  const staff = listOf(answer.staffMembers);
  const staffByKey = new Map(staff.map((member) => [member.staffKey, member]));
  const { filteredStaffMemberKeys, roleStaffMemberKeysSet } = determineFilteredStaffMemberKeys(
    answer,
    searchText,
  );
  const found = new Set(filteredStaffMemberKeys);
  const shown = [...staffByKey.values()].filter(({ staffKey }) => found.has(staffKey));

  const nameOf = (key: string) => {
    const member = staffByKey.get(key);
    if (!member || !(found.has(key) || roleStaffMemberKeysSet.has(key))) return UNNAMED;
    return [member.lastName, member.firstName].filter(Boolean).join(', ');
  };
  const rooms = new Map(listOf(answer.rooms).map((room) => [room.roomKey, taskOf(room)]));
  const entries = groupBy(listOf(answer.scheduleEntries), ({ staffKey }) => staffKey);
  const encounters = groupBy(listOf(answer.staffEncounters), (one) => one.staffMemberKey);
  const assignments = groupBy(
    listOf(answer.defaultStaffRoomAssignments),
    (one) => one.staffMemberKey,
  );

  function rowOf(staffKey: string): Omit<DailyRow, 'staffMember'> {
    const ownEncounters = encounters[staffKey] ?? [];
    const ownRooms = (assignments[staffKey] ?? []).flatMap((one) => one.roomAssignments ?? []);
    const ownEntries = (entries[staffKey] ?? []).map((entry) => entryOf(entry, answer));
    const lines = [
      ...ownEncounters.map((one, index) => encounterLine(one, index, rooms, nameOf)),
      ...ownRooms.map((one) => one && roomLine(one, staffKey, rooms, nameOf)),
    ];
    return {
      entries: ownEntries.filter(isDefined),
      lines: lines.filter(isDefined),
      isIncomplete: ![...ownEntries, ...lines].every(isDefined),
      publication: publicationOf(ownEncounters),
      related: [
        ...ownEncounters.map(({ encounterKey }) => ({ EncounterKey: encounterKey })),
        ...listOf(ownRooms).map(({ roomAssignmentKey }) => ({
          RoomAssignmentKey: roomAssignmentKey,
        })),
      ],
    };
  }

  return {
    rows: shown
      .filter(({ isNonStaff }) => !isNonStaff)
      .map((member) => ({
        staffMember: projectListStaffFromDto(member),
        ...rowOf(member.staffKey),
      })),
    isAnybodyShown: shown.length > 0,
    isIncomplete: namesNobody(answer),
    pluralTerm: answer.pluralTerm ?? '',
  };
}

/** Somebody who isn't among the day's people is no fault: the service may keep them back. */
const namesNobody = (answer: CapacityScheduleDto): boolean =>
  [
    ...(answer.staffMembers ?? []).map((one) => one?.staffKey),
    ...(answer.scheduleEntries ?? []).map((one) => one?.staffKey),
    ...(answer.staffEncounters ?? []).map((one) => one?.staffMemberKey),
    ...(answer.defaultStaffRoomAssignments ?? []).map((one) => one?.staffMemberKey),
  ].some((key) => !key);

const listOf = <Item>(list: readonly (Item | null)[] | null | undefined): Item[] =>
  (list ?? []).filter(isDefined);

const taskOf = (task: Omit<CapacityRoomDto, 'roomKey'>): Task => ({
  TaskKey: task.taskKey,
  Name: task.name,
  Abbreviation: task.abbreviation,
  ShowStartTime: task.showStartTime ?? false,
  ShowEndTime: task.showEndTime ?? false,
  Style: projectStyle(task.style),
});

function entryOf(entry: CapacityEntryDto, { tasks }: CapacityScheduleDto): DailyEntry | undefined {
  const task = tasks?.[entry.taskKey];
  return (
    task && {
      Task: taskOf(task),
      StartDateTimeLocal: entry.startDateTimeLocal ?? undefined,
      EndDateTimeLocal: entry.endDateTimeLocal ?? undefined,
      DisplayName: entry.displayName ?? undefined,
      IsStruck: entry.isStruck ?? false,
    }
  );
}

type Rooms = ReadonlyMap<string, Task>;
type NameOf = (staffKey: string) => string;

const roleOf = ({ roleIcon, roleAbbreviation }: StaffEncounterDto | RoomAssignmentDto) => ({
  roleIcon: roleIcon ?? undefined,
  roleAbbreviation: roleAbbreviation ?? undefined,
});

function encounterLine(
  encounter: StaffEncounterDto,
  index: number,
  rooms: Rooms,
  nameOf: NameOf,
): EncounterLine | undefined {
  const room = rooms.get(encounter.roomKey);
  if (!room) return undefined;
  const { encounterKey, date, startTimeLocal: start, endTimeLocal: end } = encounter;
  const team = encounter.roleStaffMemberKeys ?? [];
  return {
    key: `${encounterKey} ${index}`,
    encounterKey,
    date,
    room,
    isUnpublished: !encounter.isPublished,
    start: start ?? undefined,
    end: end ?? undefined,
    endsNextDay: describeLastDay(start, end) !== undefined,
    team,
    names: team.map(nameOf),
    ...roleOf(encounter),
  };
}

function roomLine(
  assignment: RoomAssignmentDto,
  staffKey: string,
  rooms: Rooms,
  nameOf: NameOf,
): RoomLine | undefined {
  const room = rooms.get(assignment.roomKey);
  if (!room) return undefined;
  return {
    key: assignment.roomAssignmentKey,
    roomAssignmentKey: assignment.roomAssignmentKey,
    room,
    isUnpublished: assignment.isPublished === false,
    names: assignment.roleStaffMemberKey === staffKey ? [nameOf(staffKey)] : [],
    ...roleOf(assignment),
  };
}
