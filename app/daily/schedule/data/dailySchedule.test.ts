import type { CapacityScheduleDto, StaffEncounterDto } from './capacitySchedule';
import { projectDailySchedule } from './dailySchedule';

const person = (staffKey: string, lastName: string, firstName = '') => ({
  staffKey,
  firstName,
  lastName,
  abbreviation: staffKey.toUpperCase(),
});
const room = (roomKey: string) => ({
  roomKey,
  taskKey: roomKey,
  name: roomKey,
  abbreviation: roomKey,
});
const encounter = (
  staffMemberKey: string,
  encounterKey: string,
  more: Partial<StaffEncounterDto> = {},
): StaffEncounterDto => ({
  staffMemberKey,
  encounterKey,
  roomKey: 'or1',
  date: '2026-03-07',
  isPublished: true,
  ...more,
});

/** The surgeon operates with the nurse and the helper; the clerk is at the desk. */
const DAY: CapacityScheduleDto = {
  staffMembers: [
    person('surgeon', 'Nair', 'Priya'),
    person('nurse', 'Smith', 'Ann'),
    person('helper', 'Okafor'),
    person('clerk', 'Berg', 'Lea'),
    { ...person('vendor', 'Voss', 'Tim'), isNonStaff: true },
  ],
  rooms: [room('or1')],
  tasks: { desk: { taskKey: 'desk', name: 'Front Desk', abbreviation: 'FD' } },
  scheduleEntries: [{ staffKey: 'clerk', taskKey: 'desk' }],
  staffEncounters: [
    encounter('surgeon', 'hip', { roleStaffMemberKeys: ['nurse', 'helper', 'stranger'] }),
  ],
  pluralTerm: 'Cases',
};

const rowsOf = (answer: CapacityScheduleDto, searchText?: string) =>
  projectDailySchedule(answer, searchText).rows;
const rowOf = (answer: CapacityScheduleDto, key: string) =>
  rowsOf(answer).find(({ staffMember }) => staffMember.StaffMemberKey === key);

test.each([
  ['', 'surgeon nurse helper clerk', 'Smith, Ann; Okafor; Assigned'],
  ['   ', 'surgeon nurse helper clerk', 'Smith, Ann; Okafor; Assigned'],
  // The first one named keeps the row, and both names; the second one reads as if nobody knew them.
  [' SMI ', 'surgeon nurse', 'Smith, Ann; Assigned; Assigned'],
  ['nair', 'surgeon', 'Smith, Ann; Assigned; Assigned'],
  ['okafor', 'helper', undefined],
  ['or1', 'surgeon', 'Smith, Ann; Assigned; Assigned'],
  ['front desk', 'clerk', undefined],
  ['zzz', '', undefined],
])('the search for "%s" shows %s', (text, expected, names) => {
  const rows = rowsOf(DAY, text);
  expect(rows.map(({ staffMember }) => staffMember.StaffMemberKey).join(' ')).toBe(expected);
  const [line] = rows.flatMap(({ lines }) => lines);
  expect(line?.names.join('; ')).toBe(names);
});

test.each([
  ['zzz', false],
  ['voss', true],
])('the search for "%s" finds somebody, if only without a row: %s', (text, isAnybodyShown) => {
  expect(projectDailySchedule(DAY, text)).toMatchObject({ rows: [], isAnybodyShown });
});

test('whatever is incomplete is left out, and the rest of the day is there', () => {
  const { staffMembers, rooms } = DAY;
  const broken: CapacityScheduleDto = {
    staffMembers,
    rooms: [null, ...(rooms ?? [])],
    tasks: DAY.tasks,
    scheduleEntries: [
      { staffKey: 'clerk', taskKey: 'unknown' },
      { staffKey: 'stranger', taskKey: 'desk' },
      null,
      { staffKey: 'clerk', taskKey: 'desk' },
    ],
    staffEncounters: [
      encounter('clerk', 'nowhere', { roomKey: 'unknown' }),
      encounter('clerk', 'hip'),
    ],
    defaultStaffRoomAssignments: [{ staffMemberKey: 'clerk', roomAssignments: null }],
  };
  expect(rowsOf(broken)).toHaveLength(4);
  const clerk = rowOf(broken, 'clerk');
  expect(clerk?.entries.map(({ Task }) => Task.Name)).toEqual(['Front Desk']);
  expect(clerk?.lines).toMatchObject([{ encounterKey: 'hip' }]);
  expect(clerk?.isIncomplete).toBe(true);
  expect(rowOf(DAY, 'clerk')?.isIncomplete).toBe(false);
  expect(projectDailySchedule({ staffMembers: null })).toEqual({
    rows: [],
    isAnybodyShown: false,
    isIncomplete: false,
    pluralTerm: '',
  });
});

test.each([
  ['a case that names nobody', { staffEncounters: [encounter('', 'hip')] }, true],
  ['a case that couldn’t be made', { staffEncounters: [null] }, true],
  ['a person who couldn’t be made', { staffMembers: [null] }, true],
  [
    'a case of somebody who isn’t shown',
    { staffEncounters: [encounter('stranger', 'hip')] },
    false,
  ],
])('%s makes the whole day incomplete: %s', (_, damage, isIncomplete) => {
  expect(projectDailySchedule({ ...DAY, ...damage }).isIncomplete).toBe(isIncomplete);
});

test('a room that couldn’t be made leaves no gap in its person’s day', () => {
  const defaultStaffRoomAssignments = [{ staffMemberKey: 'clerk', roomAssignments: [null] }];
  const clerk = rowOf({ ...DAY, defaultStaffRoomAssignments }, 'clerk');
  expect(clerk).toMatchObject({ isIncomplete: true, lines: [], related: [] });
});

test('cases lead on to the rooms, also to one that can’t be drawn', () => {
  const day: CapacityScheduleDto = {
    ...DAY,
    staffEncounters: [
      encounter('nurse', 'hip'),
      encounter('nurse', 'knee', { roomKey: 'unknown' }),
    ],
    defaultStaffRoomAssignments: [
      {
        staffMemberKey: 'nurse',
        roomAssignments: [
          {
            roomAssignmentKey: 'own',
            roomKey: 'or1',
            roleStaffMemberKey: 'nurse',
            isPublished: null,
          },
          {
            roomAssignmentKey: 'other',
            roomKey: 'or1',
            roleStaffMemberKey: 'helper',
            isPublished: false,
          },
        ],
      },
    ],
  };
  const nurse = rowOf(day, 'nurse');
  expect(nurse?.related).toEqual([
    { EncounterKey: 'hip' },
    { EncounterKey: 'knee' },
    { RoomAssignmentKey: 'own' },
    { RoomAssignmentKey: 'other' },
  ]);
  expect(nurse?.lines.slice(1)).toMatchObject([
    { roomAssignmentKey: 'own', names: ['Smith, Ann'], isUnpublished: false },
    { roomAssignmentKey: 'other', names: [], isUnpublished: true },
  ]);
});

test.each([
  ['nothing', [], 'published'],
  ['published cases', [true, true], 'published'],
  ['some of each', [true, false], 'mixed'],
  ['drafts', [false, undefined], 'unpublished'],
])('a day with %s is marked as %s', (_, cases, publication) => {
  const staffEncounters = cases.map((isPublished, index) =>
    encounter('nurse', String(index), { isPublished }),
  );
  expect(rowOf({ ...DAY, staffEncounters }, 'nurse')?.publication).toBe(publication);
});

test.each([
  ['2026-03-07T22:00:00', '2026-03-08T06:00:00', true],
  ['2026-03-07T19:00:00', '2026-03-07T24:00:00', true],
  ['2026-03-07T07:00:00', '2026-03-07T15:30:00', false],
  [null, '2026-03-08T06:00:00', false],
])('a case from %s to %s ends on the next day: %s', (startTimeLocal, endTimeLocal, endsNextDay) => {
  const staffEncounters = [encounter('nurse', 'hip', { startTimeLocal, endTimeLocal })];
  expect(rowOf({ ...DAY, staffEncounters }, 'nurse')?.lines).toMatchObject([{ endsNextDay }]);
});
