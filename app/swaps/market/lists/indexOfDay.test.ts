import { indexOfDay } from './indexOfDay';

const rows = ['2026-12-30', '2026-12-31', '2026-12-31', '2027-01-02'].map((day) => ({
  Date: `${day}T00:00:00`,
}));

test.each([
  ['the first of its shifts', '2026-12-31', 1],
  ['the next ones, where it has none', '2027-01-01', 3],
  ['the last ones, where none follow', '2027-01-03', 3],
])('the list begins with %s', (_, day, index) => {
  expect(indexOfDay(rows, day)).toBe(index);
  expect(indexOfDay([], day)).toBe(0);
});

test('also where the service lists them by something else than their days', () => {
  expect(indexOfDay(rows.toReversed(), '2026-12-30')).toBe(3);
});
