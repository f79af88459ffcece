import { countGaps } from 'app/foundation/records';
import type { DailyNotificationAssignments, DefaultRoom, Encounter, Person } from './types';

/** One role on a card, and who has it. */
export interface TeamRow {
  role: string;
  /** A person's name, or whether there is one whom the reader may not see. */
  name: string;
  style?: Person['Style'];
}

type Key = string | number | null | undefined;

function nameTeamRow(
  notification: DailyNotificationAssignments,
  roleKey: Key,
  [staffKey, nonStaffKey]: [staff: Key, nonStaff: Key],
  isAssigned = false,
): TeamRow[] {
  const { EncounterRoles, ViewableStaff, EncounterNonStaff } = notification;
  const role = EncounterRoles?.[roleKey ?? '']?.Name;
  if (!role) return [];
  const person = ViewableStaff?.[staffKey ?? ''] ?? EncounterNonStaff?.[nonStaffKey ?? ''];
  return [
    {
      role: role.toUpperCase(),
      name: person?.DisplayName ?? (isAssigned ? 'Assigned' : 'Unassigned'),
      style: person?.Style,
    },
  ];
}

export const teamOfEncounter = (
  { Assignments }: Encounter,
  notification: DailyNotificationAssignments,
): TeamRow[] =>
  countGaps(Assignments).items.flatMap((one) =>
    nameTeamRow(notification, one.EncounterRoleKey, [
      one.EncounterStaffMemberKey,
      one.EncounterNonStaffMemberKey,
    ]),
  );

export function teamOfDefaultRoom(
  { RoomKey, RoomRoles }: DefaultRoom,
  notification: DailyNotificationAssignments,
): TeamRow[] {
  const assignments = notification.DefaultRoomAssignmentsByRooms?.[RoomKey] ?? [];
  return (RoomRoles ?? []).flatMap((roleKey) => {
    const found = assignments.find((one) => one?.RoomTemplateRole?.EncounterRoleKey === roleKey);
    const people: [Key, Key] = [found?.StaffMemberKey, found?.StaffOrNonStaffKey];
    return nameTeamRow(notification, roleKey, people, found !== undefined);
  });
}
