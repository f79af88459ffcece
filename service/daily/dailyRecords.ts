import type { Company } from '../hospital/companies.ts';
import type { Rota } from '../hospital/hospital.ts';
import type { StaffMember } from '../hospital/staff.ts';
import { olderStaffMember } from '../schedule/records.ts';
import { staffRecord, styleRecord, taskRecord } from '../schedule/scheduleItems.ts';
import { olderTask } from '../timeClock/clockRecords.ts';
import type { Configuration, Room } from './configurations.ts';
import { type DailyCase, operatingDay, ROLES, VISITOR } from './operatingDay.ts';

const MASKED = '******';
const TEXT = 0;
const PHONE_NUMBER = 15;

/** One day of one configuration, by person. */
export function capacityRecord(rota: Rota, configuration: Configuration, date: string) {
  const day = operatingDay(rota, date);
  const isOfIt = (one: { configuration: Configuration }) => one.configuration === configuration;
  const cases = day.cases.filter((one) => isOfIt(one) && !one.isCancelled);
  const assignments = day.roomAssignments.filter(isOfIt);
  const shifts = rota.shiftsOn(date).filter(({ staff }) => !staff.isOpenShift);
  const hasVisitor = cases.some(({ team }) => team.some(({ staff }) => staff === VISITOR));

  return {
    staffMembers: [...rota.staff, ...(hasVisitor ? [VISITOR] : [])].map((member) => ({
      ...staffRecord(member),
      isNonStaff: member === VISITOR,
    })),
    rooms: [...configuration.rooms, configuration.commonRoom].map(roomRecord),
    tasks: Object.fromEntries(
      rota.tasks.map((task) => [
        task.taskKey,
        {
          ...taskRecord(task),
          showStartTime: task.start !== undefined,
          showEndTime: task.end !== undefined,
        },
      ]),
    ),
    scheduleEntries: shifts.map(({ staff, task, start, end }) => ({
      staffKey: staff.staffKey,
      taskKey: task.taskKey,
      startDateTimeLocal: start,
      endDateTimeLocal: end,
      displayName: null,
      isStruck: false,
    })),
    staffEncounters: cases.flatMap((one) =>
      one.team.map((member, index) => {
        // Everybody reads who operates, and the surgeon who looks after the patient meanwhile.
        const role = member.role === 'surgeon' ? 'anesthesia' : 'surgeon';
        return {
          staffMemberKey: member.staff.staffKey,
          encounterKey: one.encounterKey,
          encounterAssignmentKey: `${one.encounterKey}-${index}`,
          roomKey: one.room.roomKey,
          date: `${one.date}T00:00:00`,
          isPublished: member.isPublished,
          startTimeLocal: one.start,
          endTimeLocal: one.end,
          roleIcon: ROLES[role].icon,
          roleAbbreviation: ROLES[role].abbreviation,
          roleStaffMemberKeys: one.team
            .filter((other) => other.role === role)
            .map(({ staff }) => staff.staffKey),
        };
      }),
    ),
    pluralTerm: configuration.pluralTerm,
    defaultStaffRoomAssignments: assignments.map(({ staff, room, ...assignment }) => ({
      staffMemberKey: staff.staffKey,
      roomAssignments: [
        {
          roomAssignmentKey: assignment.roomAssignmentKey,
          roomKey: room.roomKey,
          isPublished: assignment.isPublished,
          roleStaffMemberKey: staff.staffKey,
          roleAbbreviation: 'PREP',
        },
      ],
    })),
  };
}

const roomRecord = (room: Room) => ({
  roomKey: room.roomKey,
  taskKey: room.taskKey,
  name: room.name,
  abbreviation: room.abbreviation,
  showStartTime: false,
  showEndTime: false,
  style: styleRecord(room.style),
});

export const olderRoom = (room: Room) => ({
  ...olderTask(room),
  LocationAbbreviation: room.site,
  PhoneNumber: room.phoneNumber,
  Floor: room.floor,
  RoomNumber: room.roomNumber,
});

export const encounterRecord = (one: DailyCase, isPhiEnabled: boolean) => ({
  EncounterKey: one.encounterKey,
  Date: `${one.date}T00:00:00`,
  StartTimeLocal: one.start,
  EndTimeLocal: one.end,
  Room: olderRoom(one.room),
  Roles: Object.entries(ROLES).map(([EncounterRoleKey, { order, icon, abbreviation }]) => ({
    EncounterRoleKey,
    Order: order,
    Icon: icon,
    Abbreviation: abbreviation,
  })),
  Assignments: one.team.map(({ role, staff, isPublished }) => ({
    EncounterRoleKey: role,
    IsPublished: isPublished,
    EncounterStaffMember: { ...olderStaffMember(staff), IsNonStaff: staff === VISITOR },
  })),
  Fields: fieldsOf(one, isPhiEnabled).map(({ name, value, isPhi, isPhoneNumber }) => ({
    Name: name,
    Value: value,
    IsPhi: isPhi,
    EncounterFieldTypeKey: isPhoneNumber ? PHONE_NUMBER : TEXT,
  })),
  ShowContactDetails: true,
});

/** The same case as older parts of the app know it. */
export const dailyCaseRecord = (
  { companyKey, timeFormat }: Company,
  one: DailyCase,
  isPhiEnabled: boolean,
) => ({
  CompanyKey: companyKey,
  DailyCaseKey: one.dailyCaseKey,
  Cancelled: one.isCancelled,
  IsStruck: one.isStruck,
  Date: `${one.date}T00:00:00`,
  Task: { ...olderTask(one.room), ShowStartTime: true, ShowEndTime: true },
  StartDateTimeLocal: one.start,
  EndDateTimeLocal: one.end,
  TimeDisplayFormat: timeFormat === 'H:mm' ? '24-Hour' : '12-Hour',
  DirectProviderStaffLabel: 'Nurses',
  DirectProviders: staffWith(one, ['nurse', 'scrub']),
  SupervisorStaffLabel: 'Anesthesia',
  Supervisors: staffWith(one, ['anesthesia']),
  Fields: fieldsOf(one, isPhiEnabled).map(({ name, value, isPhi, isPhoneNumber }) => ({
    Label: name,
    Value: value,
    IsPhi: isPhi,
    IsPhoneNumber: isPhoneNumber,
  })),
});

const staffWith = ({ team }: DailyCase, roles: string[]) =>
  team.filter(({ role }) => roles.includes(role)).map(({ staff }) => olderStaffMember(staff));

export const surgeonOf = ({ team }: DailyCase): StaffMember | undefined =>
  team.find(({ role }) => role === 'surgeon')?.staff;

export const nameOf = ({ firstName, lastName }: StaffMember) => `${firstName} ${lastName}`;

type Field = { name: string; value: string; isPhi: boolean; isPhoneNumber: boolean };

function fieldsOf(one: DailyCase, isPhiEnabled: boolean): Field[] {
  const surgeon = surgeonOf(one);
  const field = (name: string, value: string, more: Partial<Field> = {}): Field => ({
    name,
    value: more.isPhi && !isPhiEnabled ? MASKED : value,
    isPhi: false,
    isPhoneNumber: false,
    ...more,
  });
  const number = one.encounterKey.slice(-4);
  return [
    field('Procedure', one.procedure),
    field('Surgeon', surgeon ? nameOf(surgeon) : ''),
    field('Patient', one.patient, { isPhi: true }),
    field('Record Number', `MR-${number}`, { isPhi: true }),
    field('Family Contact', `(555) 013-${number}`, { isPhi: true, isPhoneNumber: true }),
    field('Front Desk', '(555) 014-2200', { isPhoneNumber: true }),
    field('Notes', 'Latex allergy: use the blue trolley.'),
  ];
}
