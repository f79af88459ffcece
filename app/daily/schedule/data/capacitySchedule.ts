import type { StaffDto, TaskDto } from 'app/schedule/state';

type Text = string | null;
type List<Item> = (Item | null)[] | null;

interface TimedTaskDto extends TaskDto {
  showStartTime?: boolean;
  showEndTime?: boolean;
}

export interface CapacityRoomDto extends TimedTaskDto {
  roomKey: string;
}

export interface CapacityEntryDto {
  staffKey: string;
  taskKey: string;
  startDateTimeLocal?: Text;
  endDateTimeLocal?: Text;
  displayName?: Text;
  isStruck?: boolean;
}

/** One person's part in a case: it comes once for each of its team. */
export interface StaffEncounterDto {
  staffMemberKey: string;
  encounterKey: string;
  encounterAssignmentKey?: string;
  roomKey: string;
  date: string;
  isPublished?: boolean;
  startTimeLocal?: Text;
  endTimeLocal?: Text;
  /** Of those who are named below the room. */
  roleIcon?: Text;
  roleAbbreviation?: Text;
  roleStaffMemberKeys?: string[] | null;
}

/** A room that somebody has for the day, with nothing booked in it. */
export interface RoomAssignmentDto {
  roomAssignmentKey: string;
  roomKey: string;
  isPublished?: boolean | null;
  roleStaffMemberKey?: Text;
  roleIcon?: Text;
  roleAbbreviation?: Text;
}

/** One day of one configuration, as the service answers it. */
export interface CapacityScheduleDto {
  staffMembers: List<StaffDto & { isNonStaff?: boolean }>;
  rooms?: List<CapacityRoomDto>;
  tasks?: Record<string, TimedTaskDto | undefined> | null;
  scheduleEntries?: List<CapacityEntryDto>;
  staffEncounters?: List<StaffEncounterDto>;
  pluralTerm?: Text;
  defaultStaffRoomAssignments?: List<{
    staffMemberKey: string;
    roomAssignments?: List<RoomAssignmentDto>;
  }>;
}
