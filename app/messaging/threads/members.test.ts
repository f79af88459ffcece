import { convertMessageThreadDtoToCamelCase } from '../state';
import { countWholeNames, describeReaders, getNamesOfOthers } from './members';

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

const many = Array.from({ length: 40 }, (_, index) => named(`N${index + 10}`));

test.each([
  ['one person', { UserRecipients: [OWN, BEN] }, 'Ben'],
  ['what one person was asked', { Subject: 'Bed 4', UserRecipients: [OWN, BEN] }, 'Bed 4 - Ben'],
  ['all of several people', { UserRecipients: [OWN, BEN, CARA] }, '2 others - Ben, Cara'],
  [
    'their number before a subject that may fill the line',
    { Subject: 'Bed 4', UserRecipients: [OWN, BEN, CARA] },
    '2 others - Bed 4 - Ben, Cara',
  ],
  [
    'also somebody whose name is gone',
    { UserRecipients: [OWN, BEN, { Key: 'gone', Name: null }] },
    '2 others - Ben',
  ],
  [
    'also somebody whom the service could not tell',
    { UserRecipients: [OWN, BEN, null] },
    "2 others - Ben, Somebody who can't be shown",
  ],
  [
    'a group, which is more than one',
    { Subject: 'Bed 4', UserRecipients: [OWN], GroupRecipients: [CARA] },
    '1 group - Bed 4 - Cara',
  ],
  [
    'people beside groups',
    { UserRecipients: [OWN, BEN], GroupRecipients: [CARA], StaffTagRecipients: [ICU] },
    '2 groups and 1 other - Ben, Candy Stripers, Cara',
  ],
  [
    'no more than anybody listens to',
    { UserRecipients: [OWN, ...many] },
    expect.stringMatching(/^40 others - (N\d\d, ){15}…$/),
  ],
])('above a chat stands %s', (_, fields, line) => {
  const thread = convertMessageThreadDtoToCamelCase({ MessageThreadKey: 1, ...fields });
  expect(describeReaders(thread, 'Smith, John')).toEqual(line);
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
