import type { Style } from '../hospital/colours.ts';
import { styleAt } from '../hospital/colours.ts';
import type { Rota } from '../hospital/hospital.ts';
import type { StaffMember } from '../hospital/staff.ts';
import type { SentAssignments } from './sentAssignments.ts';

const ROLES = { surgeon: 'Surgeon', anesthesia: 'Anesthesia', scrub: 'Scrub Nurse' };
const RESIDENT = 'visiting-resident';

/** Widths of the fields of a case: two quarters share a row. */
const [QUARTER, HALF, FULL] = [0, 1, 2];

const CASES = [
  { room: 1, start: '07:00', end: '09:30', procedure: 'Knee arthroscopy', team: 'with resident' },
  { room: 2, start: '10:15', procedure: 'Hip replacement', team: 'scrub nurse missing' },
] as const;

/** What one person does on that day, and with whom. */
export function assignmentRecord(rota: Rota, { date, staff, status }: SentAssignments) {
  const [second, third] = colleaguesOf(rota, staff);
  const key = (member?: StaffMember) => member?.staffKey;
  const by = (role: keyof typeof ROLES, member?: StaffMember) => ({
    EncounterRoleKey: role,
    EncounterStaffMemberKey: key(member),
  });
  const prep = { RoomKey: 'prep', DisplayName: 'Preparation', IsDisplayRoomOnly: true };
  return {
    Date: `${date}T00:00:00`,
    PluralTerm: 'Cases',
    ConfirmationStatus: status,
    Encounters: CASES.map(({ room, start, procedure, team, ...rest }) => ({
      RoomKey: `or-${room}`,
      EncounterDate: `${date}T00:00:00`,
      Start: `${date}T${start}:00`,
      End: 'end' in rest ? `${date}T${rest.end}:00` : null,
      Assignments: [
        by('surgeon', staff),
        by('anesthesia', second),
        team === 'with resident'
          ? { EncounterRoleKey: 'scrub', EncounterNonStaffMemberKey: RESIDENT }
          : by('scrub'),
      ],
      EncounterFields: [
        { Name: 'SIDE', Value: 'Left', EncounterFieldWidth: QUARTER },
        { Name: 'PATIENT CLASS', Value: 'Outpatient', EncounterFieldWidth: QUARTER },
        { Name: 'PROCEDURE', Value: procedure, EncounterFieldWidth: HALF },
        { Name: 'NOTES', Value: 'Latex allergy: use the blue trolley.', EncounterFieldWidth: FULL },
      ],
    })),
    DefaultRooms: [{ ...prep, Style: colours(styleAt(4)), RoomRoles: ['anesthesia', 'scrub'] }],
    Rooms: Object.fromEntries(
      CASES.map(({ room }) => [
        `or-${room}`,
        {
          DisplayName: `Operating Room ${room}`,
          IsDisplayRoomOnly: false,
          Style: colours(styleAt(room)),
        },
      ]),
    ),
    ViewableStaff: Object.fromEntries(
      [staff, second, third].flatMap((member) =>
        member
          ? [
              [
                member.staffKey,
                {
                  DisplayName: `${member.firstName} ${member.lastName}`,
                  Style: colours(member.style),
                },
              ],
            ]
          : [],
      ),
    ),
    EncounterNonStaff: { [RESIDENT]: { DisplayName: 'Robin Ames (resident)' } },
    EncounterRoles: Object.fromEntries(
      Object.entries(ROLES).map(([role, Name]) => [role, { Name }]),
    ),
    DefaultRoomAssignmentsByRooms: {
      prep: [{ RoomTemplateRole: { EncounterRoleKey: 'anesthesia' }, StaffMemberKey: key(third) }],
    },
  };
}

/** Whoever comes next among the staff. */
function colleaguesOf({ staff }: Rota, { order }: StaffMember): StaffMember[] {
  return [...staff.slice(order), ...staff].slice(0, 2);
}

const colours = ({ foreground, background }: Style) => ({
  Color: foreground,
  BackgroundColor: background,
});
