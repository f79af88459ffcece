import { EntryType, StaffDisplayFormat } from 'app/foundation/sharedTypes';
import type { ScheduleListItem } from '../../data/listItem';
import { ann, dayTask, makeShift } from '../testShifts';
import {
  calculateWidestTimeEntry,
  getAvailableWidth,
  getStaffFormat,
  isTwoLineEntry,
} from './entryLayout';

const shift = (changes?: Partial<ScheduleListItem>) => makeShift('2025-03-05', changes);
const withTask = (Abbreviation: string) => ({ Task: { ...dayTask, Abbreviation } });

test.each([
  ['without entries', [], 50],
  ['with clock times', [shift()], 50],
  ['with a long word for rooms', [shift(), shift({ PluralTerm: 'Procedures' })], 80],
])('the time column %s', (_what, entries, width) => {
  expect(calculateWidestTimeEntry(entries)).toBe(width);
});

const WIDTH = getAvailableWidth(400, 50);
const long = {
  ...withTask('ICU NIGHT'),
  Surgeon: 'Long',
  StaffMember: { ...ann, Abbreviation: 'Featherstonehaugh.' },
};

test.each<[string, Partial<ScheduleListItem>, number, boolean]>([
  ['short names', {}, WIDTH, false],
  ['short names with marks', { IsSwapMarketItem: true, IsOnNow: true }, 84, true],
  [
    'short names with marks and just enough room',
    { IsSwapMarketItem: true, IsOnNow: true },
    85,
    false,
  ],
  ['long names', long, WIDTH, true],
  ['a long name of an encounter', { ...long, ScheduleEntryType: EntryType.Capacity }, WIDTH, false],
  ['a long name without anybody', { ...long, StaffMember: undefined }, WIDTH, false],
])('%s', (_what, changes, width, isTwoLine) => {
  expect(isTwoLineEntry(shift(changes), undefined, width)).toBe(isTwoLine);
});

test.each([
  ['a shift', {}, StaffDisplayFormat.FullName],
  ['a case', { DailyCaseKey: '1' }, undefined],
  ['an encounter', { EncounterKey: '1' }, undefined],
  ['a room', { RoomAssignmentKey: '1' }, undefined],
])('%s names people as its link wants', (_what, changes, expected) => {
  expect(getStaffFormat(shift(changes), StaffDisplayFormat.FullName)).toBe(expected);
});
