import { encounterRecord, nameOf } from '../daily/dailyRecords.ts';
import { type DailyCase, operatingDay, ROLES, VISITOR } from '../daily/operatingDay.ts';
import type { Style } from '../hospital/colours.ts';
import type { Rota } from '../hospital/hospital.ts';
import type { StaffMember } from '../hospital/staff.ts';
import type { SentAssignments } from './sentAssignments.ts';

/** What a card says of a case, and how wide: two quarters share a row. */
const [QUARTER, HALF, FULL] = [0, 1, 2];
const WIDTHS: Record<string, number | undefined> = {
  Procedure: HALF,
  Patient: QUARTER,
  'Record Number': QUARTER,
  Notes: FULL,
};

/** What one person does on that day, and with whom. */
export function assignmentRecord(rota: Rota, { date, staff, status }: SentAssignments) {
  const day = operatingDay(rota, date);
  const cases = day.cases.filter(
    ({ team, isCancelled, configuration }) =>
      !isCancelled &&
      configuration.name === 'OR' &&
      team.some((member) => member.staff === staff && member.isPublished),
  );
  const places = day.roomAssignments.filter((one) => one.staff === staff);
  const people = cases.flatMap(({ team }) => team.map((member) => member.staff));
  return {
    Date: `${date}T00:00:00`,
    PluralTerm: 'Cases',
    ConfirmationStatus: status,
    Encounters: cases.map(caseRecord),
    DefaultRooms: places.map(({ room }) => ({
      RoomKey: room.roomKey,
      DisplayName: room.name,
      IsDisplayRoomOnly: true,
      Style: colours(room.style),
      RoomRoles: ['surgeon', 'nurse'],
    })),
    Rooms: Object.fromEntries(
      cases.map(({ room }) => [
        room.roomKey,
        { DisplayName: room.name, IsDisplayRoomOnly: false, Style: colours(room.style) },
      ]),
    ),
    ViewableStaff: peopleByKey([staff, ...people.filter((one) => one !== VISITOR)]),
    EncounterNonStaff: peopleByKey([VISITOR]),
    EncounterRoles: Object.fromEntries(
      Object.entries(ROLES).map(([role, { name }]) => [role, { Name: name }]),
    ),
    DefaultRoomAssignmentsByRooms: Object.fromEntries(
      places.map(({ room }) => [
        room.roomKey,
        [{ RoomTemplateRole: { EncounterRoleKey: 'surgeon' }, StaffMemberKey: staff.staffKey }],
      ]),
    ),
  };
}

const caseRecord = (one: DailyCase) => ({
  RoomKey: one.room.roomKey,
  EncounterDate: `${one.date}T00:00:00`,
  Start: one.start,
  End: one.end,
  Assignments: one.team.map(({ role, staff }) => ({
    EncounterRoleKey: role,
    [staff === VISITOR ? 'EncounterNonStaffMemberKey' : 'EncounterStaffMemberKey']: staff.staffKey,
  })),
  EncounterFields: encounterRecord(one, false).Fields.flatMap(({ Name, Value }) => {
    const width = WIDTHS[Name];
    return width === undefined ? [] : [{ Name, Value, EncounterFieldWidth: width }];
  }),
});

const peopleByKey = (people: StaffMember[]) =>
  Object.fromEntries(
    people.map((one) => [one.staffKey, { DisplayName: nameOf(one), Style: colours(one.style) }]),
  );

const colours = ({ foreground, background }: Style) => ({
  Color: foreground,
  BackgroundColor: background,
});
