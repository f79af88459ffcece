import { describeReading } from './messageTimes';

const company = { DateFormat: 'M/D/YYYY', TimeFormat: 'h:mm a', IanaTimeZone: 'America/New_York' };

test.each([
  ['in the same evening, which has two days in UTC', '2027-01-01T03:30:00Z', '10:30 pm'],
  ['after midnight', '2027-01-01T05:10:00Z', '1/1/2027 12:10 am'],
  ['at the same hour a week later', '2027-01-07T03:30:00', '1/6/2027 10:30 pm'],
  ['at a time that nobody can read', 'soon', ''],
])('a message of 6:30 pm that was read %s', (_, readAt, text) => {
  expect(describeReading(readAt, '2026-12-31T23:30:00Z', company)).toBe(text);
});
