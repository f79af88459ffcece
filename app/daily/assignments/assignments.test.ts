import { groupEncounterFields } from './groupEncounterFields';
import { teamOfDefaultRoom, teamOfEncounter } from './teams';
import { type DailyNotificationAssignments, EncounterFieldWidthType as Width } from './types';

const { Quarter, Half, Full } = Width;

test.each([
  { fields: [], rows: [] },
  {
    fields: [Quarter, Quarter, Half, Quarter, Full],
    rows: [[Quarter, Quarter], [Half], [Quarter], [Full]],
  },
  { fields: [Half, Half, Quarter], rows: [[Half], [Half], [Quarter]] },
  {
    fields: [Quarter, Quarter, Quarter, 7],
    rows: [
      [Quarter, Quarter],
      [Quarter, 7],
    ],
  },
])('fields of the widths $fields share rows as $rows', ({ fields, rows }) => {
  const grouped = groupEncounterFields(fields.map((width) => ({ EncounterFieldWidth: width })));
  expect(grouped.map((row) => row.map((field) => field.EncounterFieldWidth))).toEqual(rows);
});

const notification = {
  Date: '2026-06-10T00:00:00',
  PluralTerm: 'Cases',
  ConfirmationStatus: 1,
  EncounterRoles: { 1: { Name: 'Surgeon' }, 2: { Name: 'Scrub Nurse' }, 3: { Name: null } },
  ViewableStaff: { s1: { DisplayName: 'Priya Nair' } },
  EncounterNonStaff: { n1: { DisplayName: 'Robin Ames' } },
  DefaultRoomAssignmentsByRooms: {
    r1: [{ RoomTemplateRole: { EncounterRoleKey: 1 }, StaffMemberKey: 'hidden' }],
  },
} satisfies DailyNotificationAssignments;

test('a card names who has a role, also those whom the reader may not see', () => {
  const encounter = {
    ...{ RoomKey: 'r1', EncounterDate: '', Start: '' },
    Assignments: [
      { EncounterRoleKey: 1, EncounterStaffMemberKey: 's1' },
      { EncounterRoleKey: 2, EncounterNonStaffMemberKey: 'n1' },
      { EncounterRoleKey: 2, EncounterStaffMemberKey: 'hidden' },
      { EncounterRoleKey: 3, EncounterStaffMemberKey: 's1' },
      { EncounterRoleKey: 9, EncounterStaffMemberKey: 's1' },
    ],
  };
  const read = (rows: { role: string; name: string }[]) =>
    rows.map(({ role, name }) => `${role}: ${name}`);
  expect(read(teamOfEncounter(encounter, notification))).toEqual([
    'SURGEON: Priya Nair',
    'SCRUB NURSE: Robin Ames',
    'SCRUB NURSE: Unassigned',
  ]);
  const room = { RoomKey: 'r1', DisplayName: 'Preparation', RoomRoles: [2, 1, 9] };
  expect(read(teamOfDefaultRoom(room, notification))).toEqual([
    'SCRUB NURSE: Unassigned',
    'SURGEON: Assigned',
  ]);
  expect(teamOfEncounter({ ...encounter, Assignments: null }, notification)).toEqual([]);
});
