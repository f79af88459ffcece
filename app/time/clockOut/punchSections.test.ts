import { toPunchSections } from './punchSections';

const punch = (timeTaskAbbreviation: string, locationAbbreviation?: string | null) => ({
  timeTaskAbbreviation,
  locationAbbreviation,
});

test.each([
  ['none', [], undefined, ''],
  ['only the latest', undefined, punch('A'), 'A'],
  ['the latest comes last', [punch('B'), punch('A'), punch('A')], punch('A'), 'AA B A'],
  ['another place', [punch('A', 'East')], punch('A'), 'A A'],
  ['no place, said in three ways', [punch('A', ''), punch('A', null)], punch('A'), 'AAA'],
])('punches: %s', (_, associatedTimePunchResults, mostRecentPunch, expected) => {
  const sections = toPunchSections({ associatedTimePunchResults, mostRecentPunch });
  const names = sections.map((one) => one.map((it) => it.timeTaskAbbreviation).join(''));
  expect(names.join(' ')).toBe(expected);
});
