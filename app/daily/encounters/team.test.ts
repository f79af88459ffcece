import { countGaps } from 'app/foundation/records';
import { AppConstants } from 'app/foundation/sharedTypes';
import type { EncounterAssignment } from '../types';
import { teamOf } from './team';

const Roles = {
  nurse: { EncounterRoleKey: 'nurse', Order: 2 },
  surgeon: { EncounterRoleKey: 'surgeon', Order: 1 },
};
const assigned = (
  EncounterRoleKey: string,
  LastName?: string,
  FirstName = 'Ann',
  StaffMemberKey = `${FirstName} ${LastName}`,
): EncounterAssignment => ({
  EncounterRoleKey,
  IsPublished: true,
  EncounterStaffMember: LastName
    ? { StaffMemberKey, FirstName, LastName, Abbreviation: LastName }
    : undefined,
});

test('a team stands in the order of its roles, then by name, and who is still missing comes last', () => {
  const Assignments = [
    assigned('nurse'),
    assigned('nurse', 'abel'),
    assigned('nurse', 'Zorn', 'Zoe'),
    assigned('nurse', 'Zorn', 'Bea'),
    assigned('surgeon'),
    assigned('surgeon', 'Young'),
  ];
  expect(
    teamOf({ Assignments: countGaps(Assignments), Roles }).map(
      ({ role, staff }) => `${role?.EncounterRoleKey} ${staff?.StaffMemberKey}`,
    ),
  ).toEqual([
    'surgeon Ann Young',
    'surgeon undefined',
    'nurse Bea Zorn',
    'nurse Zoe Zorn',
    'nurse Ann abel',
    'nurse undefined',
  ]);
});

test.each([
  ['somebody known', 'ann', true, true],
  ['nobody, where contacts are hidden', 'ann', false, false],
  ['nobody for a stand-in', AppConstants.EmptyGuid, true, false],
  ['nobody without a key', '', true, false],
])('phone numbers can be looked up of %s', (_who, key, ShowContactDetails, expected) => {
  const [member] = teamOf({
    Assignments: countGaps([assigned('nurse', 'Lee', 'Ann', key)]),
    Roles,
    ShowContactDetails,
  });
  expect(Boolean(member?.contact)).toBe(expected);
});
