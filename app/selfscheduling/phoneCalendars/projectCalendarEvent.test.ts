/** @jest-environment ./app/foundation/dates/timeZoneEnvironment.ts */
import { DozaraDate, followClocksOf } from 'app/foundation/dates';
import type { PhoneEvent } from 'app/platform/calendars/phoneCalendars';
import { toSections } from './calendarSections';
import { projectCalendarEvent } from './projectCalendarEvent';

declare const setTimeZone: (zone: string) => void;

const sections = toSections([{ id: 'work', title: 'Work', source: 'Home' }]);

/** Each day as "date times". */
function daysOf(event: Partial<PhoneEvent>) {
  const whole = { id: 'dentist', title: 'Dentist', calendarId: 'work', startDate: '', ...event };
  const period = {
    firstDay: new DozaraDate('2026-03-01'),
    lastDay: new DozaraDate('2026-03-31'),
  };
  return projectCalendarEvent(whole, sections, period).map(
    ({ Date: date, StartDateTime, EndDateTime }) =>
      `${date.slice(5, 10)} ${StartDateTime}-${EndDateTime}`,
  );
}

test.each([
  [
    'in the evening',
    'America/New_York',
    '2026-03-11T00:00',
    '2026-03-11T01:30',
    ['03-10 20:00:00-21:30:00'],
  ],
  [
    'in the early morning',
    'Asia/Tokyo',
    '2026-03-09T22:00',
    '2026-03-09T23:00',
    ['03-10 07:00:00-08:00:00'],
  ],
  ['without an end', 'America/New_York', '2026-03-10T14:00', null, ['03-10 10:00:00-null']],
  ['until midnight', 'UTC', '2026-03-10T20:00', '2026-03-11T00:00', ['03-10 20:00:00-00:00:00']],
  [
    'over night',
    'UTC',
    '2026-03-10T20:00',
    '2026-03-11T02:00',
    ['03-10 20:00:00-02:00:00', '03-11 00:00:00-02:00:00'],
  ],
  // The clocks of New York go forward on March 8.
  [
    'of several days',
    'America/New_York',
    '2026-03-07T13:00',
    '2026-03-09T16:00',
    ['03-07 08:00:00-null', '03-08 null-null', '03-09 00:00:00-12:00:00'],
  ],
  [
    'that began before the period',
    'UTC',
    '2026-02-20T08:00',
    '2026-03-01T10:00',
    ['03-01 00:00:00-10:00:00'],
  ],
  [
    'that ends after the period',
    'UTC',
    '2026-03-31T08:00',
    '2026-04-02T10:00',
    ['03-31 08:00:00-null'],
  ],
  ['after the period', 'UTC', '2026-04-01T08:00', '2026-04-01T10:00', []],
  [
    'whose end is before its start',
    'UTC',
    '2026-03-10T08:00',
    '2026-03-09T10:00',
    ['03-10 08:00:00-10:00:00'],
  ],
])('an event %s stands on its days', (_name, zone, start, end, days) => {
  setTimeZone(zone);
  const endDate = end && `${end}:00.000Z`;
  expect(daysOf({ startDate: `${start}:00.000Z`, endDate })).toEqual(days);
});

test('what was saved without a title has one all the same', () => {
  const untitled = toSections([
    { id: 'own', title: null, source: 'Home' },
    { id: 'work', title: 'Work', source: 'Home' },
  ]);
  expect(untitled[0]?.data.map(({ title }) => title)).toEqual(['(No title)', 'Work']);
  const day = new DozaraDate('2026-03-10');
  const event = { id: 'new', title: null, startDate: '2026-03-10T14:00:00.000Z' };
  const projected = projectCalendarEvent(event, untitled, { firstDay: day, lastDay: day });
  expect(projected.map(({ Title }) => Title)).toEqual(['(No title)']);
});

test.each([
  ['Android', 'America/New_York', '2026-03-08T00:00:00.000Z', '2026-03-10T00:00:00.000Z'],
  ['Android', 'Pacific/Kiritimati', '2026-03-08T00:00:00.000Z', '2026-03-10T00:00:00.000Z'],
  ['iOS', 'America/New_York', '2026-03-08T05:00:00.000Z', '2026-03-10T03:59:59.000Z'],
  ['iOS', 'Pacific/Kiritimati', '2026-03-07T10:00:00.000Z', '2026-03-09T09:59:59.000Z'],
  ['iOS', 'Europe/London', '2026-03-08T00:00:00.000Z', '2026-03-09T23:59:59.000Z'],
])('whole days of %s in %s are those of the calendar', (_system, zone, startDate, endDate) => {
  setTimeZone(zone);
  expect(daysOf({ startDate, endDate, allDay: true })).toEqual([
    '03-08 null-null',
    '03-09 null-null',
  ]);
});

test('an event stands beside the shifts of its hours, wherever the phone is', () => {
  setTimeZone('Pacific/Auckland');
  followClocksOf('America/New_York');
  const evening = { startDate: '2026-03-11T00:00:00.000Z', endDate: '2026-03-11T01:30:00.000Z' };
  expect(daysOf(evening)).toEqual(['03-10 20:00:00-21:30:00']);
  const wholeDay = { startDate: '2026-03-09T11:00:00.000Z', endDate: '2026-03-10T10:59:59.000Z' };
  expect(daysOf({ ...wholeDay, allDay: true })).toEqual(['03-10 null-null']);
  followClocksOf(undefined);
});
