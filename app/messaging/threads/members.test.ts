import { convertMessageThreadDtoToCamelCase } from '../state';
import { countWholeNames, getNamesOfOthers } from './members';

const named = (Name: string) => ({ Key: Name, Name });
const [OWN, BEN, CARA] = [named('Smith, John'), named('Ben'), named('Cara')];
const ICU = { TagKey: 12, Name: 'Candy Stripers' };

test.each([
  ['the other of two', { UserRecipients: [OWN, BEN] }, ['Ben']],
  ['themself where nobody else is', { UserRecipients: [OWN] }, ['Smith, John']],
  [
    'nobody whose name is gone',
    { UserRecipients: [OWN, BEN, { Key: 'gone', Name: null }] },
    ['Ben'],
  ],
  [
    'a group that has the same key as they',
    { UserRecipients: [OWN], GroupRecipients: [{ ...OWN, Name: 'Night' }] },
    ['Night'],
  ],
  ['a group alone', { UserRecipients: [OWN], GroupRecipients: [CARA] }, ['Cara']],
  [
    'all others in one order',
    { UserRecipients: [CARA, OWN], GroupRecipients: [BEN], StaffTagRecipients: [ICU] },
    ['Ben', 'Candy Stripers', 'Cara'],
  ],
])('a row names %s', (_, members, names) => {
  const thread = convertMessageThreadDtoToCamelCase({ MessageThreadKey: 1, ...members });
  expect(getNamesOfOthers(thread, 'Smith, John')).toEqual(names);
});

test.each([
  ['Smith, John, Ann Lee', 2],
  ['Smith, John, Ann ', 1],
  ['Smith, John, ', 1],
  ['Smith, ', 0],
  ['', 0],
])('of "%s" %i names fit', (line, count) => {
  expect(countWholeNames(line, ['Smith, John', 'Ann Lee', 'Bo'])).toBe(count);
});
