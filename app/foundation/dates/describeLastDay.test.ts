import { withLastDay } from './describeLastDay';

test.each([
  ['on its own day', '2026-12-31', '2026-12-31T23:30:00', 'time'],
  ['at midnight', '2026-12-31T00:00:00', '2027-01-01T00:00:00', 'time, next day'],
  ['at 24:00', '2026-12-31T00:00:00', '2026-12-31T24:00:00', 'time, next day'],
  ['after the leap day', '2028-02-28', '2028-03-01T07:00:00', 'time, 2 days later'],
  ['after a night of 23 hours', '2026-03-07', '2026-03-08T07:00:00', 'time, next day'],
  ['as a time of day alone', '2026-12-31', '07:00:00', 'time'],
  ['never', '2026-12-31', null, 'time'],
])('what ends %s', (_, day, end, text) => {
  expect(withLastDay('time', day, end)).toBe(text);
  expect(withLastDay('', day, end)).toBe('');
});
