/** @jest-environment ./app/foundation/dates/timeZoneEnvironment.ts */
import { WeekDisplayType } from '../sharedTypes';
import { DozaraDate, makeDateWithUTCString, propsFromDate } from './index';

declare const setTimeZone: (zone: string) => void;

const texts = (dates: DozaraDate[]) => dates.map((date) => date.toNonZonedString());

const dayTexts = (year: number, month: number, firstDay: number, count: number) =>
  Array.from({ length: count }, (_, index) =>
    new Date(Date.UTC(year, month - 1, firstDay + index)).toISOString().slice(0, 10),
  );

/** The days on which the clocks go forward and back, each with an hour that is skipped or doubled. */
const zones = [
  {
    zone: 'America/New_York',
    noonInUtc: '17:00',
    changes: [
      { day: '2026-03-08', skipped: '02:30' },
      { day: '2026-11-01', doubled: '01:30', first: '05:30Z', second: '06:30Z' },
    ],
  },
  {
    zone: 'Europe/London',
    noonInUtc: '12:00',
    changes: [
      { day: '2026-03-29', skipped: '01:30' },
      { day: '2026-10-25', doubled: '01:30', first: '00:30Z', second: '01:30Z' },
    ],
  },
  { zone: 'Asia/Tokyo', noonInUtc: '03:00', changes: [] },
  {
    // Midnight itself is skipped, and the hour before midnight comes twice.
    zone: 'Asia/Beirut',
    noonInUtc: '10:00',
    changes: [
      { day: '2026-03-29', skipped: '00:30' },
      { day: '2026-10-24', doubled: '23:30', first: '20:30Z', second: '21:30Z' },
    ],
  },
];

describe.each(zones)('on a phone in $zone', ({ zone, noonInUtc, changes }) => {
  beforeAll(() => setTimeZone(zone));

  test.each([
    ['2026-03-29', '2026-03-29T00:00:00'],
    ['2028-02-29', '2028-02-29T00:00:00'],
    ['0001-01-01T00:00:00', '0001-01-01T00:00:00'],
    ['2026-03-09T07:05', '2026-03-09T07:05:00'],
    ['2026-03-09T07:05:30.1234567', '2026-03-09T07:05:30'],
    ['2026-03-08T02:30:00', '2026-03-08T02:30:00'],
    ['2026-03-29T00:30:00', '2026-03-29T00:30:00'],
    ['2026-12-31T24:00:00', '2027-01-01T00:00:00'],
    ['2028-02-28T24:00', '2028-02-29T00:00:00'],
    [`2026-01-15T${noonInUtc}:00Z`, '2026-01-15T12:00:00'],
    [`2026-01-15T${noonInUtc}:00.000+00:00`, '2026-01-15T12:00:00'],
    [`2026-01-15T${noonInUtc}:00-0000`, '2026-01-15T12:00:00'],
    [{ year: 2026, month: 3, day: 29, dateString: '2026-03-29' }, '2026-03-29T00:00:00'],
    [new DozaraDate('2026-01-15T12:00:00'), '2026-01-15T12:00:00'],
  ])('reads %s', (input, expected) => {
    const date = new DozaraDate(input);
    expect(date.toNonZonedString()).toBe(expected);
    expect(texts([date.clone(), new DozaraDate(expected)])).toEqual([expected, expected]);
  });

  test('reads a platform date, and its text', () => {
    const noon = new Date(2026, 0, 15, 12);
    expect(texts([new DozaraDate(noon), new DozaraDate(String(noon))])).toEqual(
      Array(2).fill('2026-01-15T12:00:00'),
    );
  });

  test('is the same instant for whoever reads it, and now without a value', () => {
    const date = new DozaraDate('2026-01-15T12:00:00');
    expect(date.toUTCString()).toBe(`2026-01-15T${noonInUtc}:00.000Z`);
    expect(date.toDate()).toEqual(new Date(2026, 0, 15, 12));
    // @ts-expect-error Whose now it is has to be said: getNow().
    expect(Math.abs(new DozaraDate().toDate().getTime() - Date.now())).toBeLessThan(1000);
  });

  test.each([null, undefined, ''])('a date that a record lacks (%j) is not today’s', (missing) => {
    expect(() => new DozaraDate(missing as never)).toThrow('Not a date');
  });

  test('a UTC text names the same instant with and without a "Z"', () => {
    const instants = ['2026-03-09T03:30:00.123', '2026-03-09T03:30:00.123Z'].map((text) =>
      makeDateWithUTCString(text).toISOString(),
    );
    expect(instants).toEqual(Array(2).fill('2026-03-09T03:30:00.123Z'));
  });

  test('the days around a clock change begin at midnight, in whatever way they are reached', () => {
    for (const { day } of changes) {
      const [year = 0, month = 0, dayOfMonth = 0] = day.split('-').map(Number);
      const expected = dayTexts(year, month, dayOfMonth - 2, 5);
      const read = expected.map((text) => new DozaraDate(text));
      const fromCalendar = expected.map((_, index) =>
        new DozaraDate(new Date(year, month - 1, dayOfMonth - 2 + index)).startOf('day'),
      );
      const first = read[0] as DozaraDate;
      const last = read[4] as DozaraDate;
      const counted = read.map((_, index) => first.addDays(index));
      const countedBack = read.map((_, index) => last.subDays(4 - index));
      const fromChange = read.map((_, index) =>
        new DozaraDate(new Date(year, month - 1, dayOfMonth)).addDays(index - 2).startOf('day'),
      );

      for (const days of [read, fromCalendar, counted, countedBack, fromChange]) {
        expect(texts(days)).toEqual(expected.map((text) => `${text}T00:00:00`));
        expect(days.map((date) => date.toISOString())).toEqual(
          read.map((date) => date.toISOString()),
        );
      }
      expect(read.map((date) => propsFromDate(date.toDate()).day)).toEqual(
        expected.map((text) => Number(text.slice(-2))),
      );
      expect(last.daysSince(first)).toBe(4);
      expect(first.endOf('day').daysSince(last)).toBe(-3);
    }
  });

  test('a day after the platform date of a day that begins at 1:00 begins at midnight', () => {
    const next = new DozaraDate(new Date(2026, 2, 29)).addDays(1);
    expect(next.toNonZonedString()).toBe('2026-03-30T00:00:00');
  });

  test('a skipped time stays what the text says, and sorts where it belongs', () => {
    for (const { day, skipped } of changes) {
      if (!skipped) continue;
      const date = new DozaraDate(`${day}T${skipped}:00`);
      expect(date.formatAs24hTime().padStart(5, '0')).toBe(skipped);
      expect(date.isAfter(date.startOf('day'))).toBe(true);
      expect(date.addMinutes(60).isAfter(date)).toBe(true);
    }
  });

  test('the two passes of a doubled hour are told apart', () => {
    for (const { day, doubled, first, second } of changes) {
      if (!doubled) continue;
      const early = new DozaraDate(`${day}T${first}`);
      const late = new DozaraDate(`${day}T${second}`);
      expect(texts([early, late])).toEqual(Array(2).fill(`${day}T${doubled}:00`));
      expect(early.isBefore(late)).toBe(true);
      expect(late.minutesSince(early)).toBe(60);
      expect(late.addMinutes(1).minutesSince(late)).toBe(1);
      expect(late.addDays(0).minutesSince(late)).toBe(0);
      expect(late.isSameDayAndTimeOrBefore(late.endOf('day'))).toBe(true);
      expect(new DozaraDate(`${day}T${doubled}:00`).minutesSince(early)).toBe(0);
    }
  });

  test('hours are added on the wall clock: midnight and 7 hours is 7:00 on every day', () => {
    for (const { day } of changes) {
      const split = new DozaraDate(day).addHours('7').addMinutes('5');
      expect(split.formatAsYearMonthDay24hTime()).toBe(`${day}T07:05:00`);
    }
  });

  test('a moment moves by the time that passes, whatever the clocks do meanwhile', () => {
    for (const { day } of changes) {
      const start = new DozaraDate(new DozaraDate(day).subDays(1).toDate());
      for (const hours of [24, 26, 49]) {
        const passed = new Date(start.toDate().getTime() + hours * 3_600_000);
        expect(start.addHours(hours).toDate()).toEqual(passed);
        expect(texts([start.addMinutes(hours * 60)])).toEqual(texts([new DozaraDate(passed)]));
        expect(
          start
            .addDays(2)
            .addHours(hours - 48)
            .minutesSince(start.addDays(2)),
        ).toBe((hours - 48) * 60);
      }
    }
  });

  test.each([
    ['2026-01-31', 1, '2026-02-28'],
    ['2028-01-31', 1, '2028-02-29'],
    ['2028-02-29', 12, '2029-02-28'],
    ['2026-12-31', -1, '2026-11-30'],
    ['2025-12-15', 1, '2026-01-15'],
  ])('%s and %i months is %s', (start, months, expected) => {
    const date = new DozaraDate(start);
    expect(date.addMonths(months)).toEqual(new DozaraDate(expected));
    expect(date.addMonths(months).monthsSince(date)).toBe(months);
    expect(date.formatAsYearMonthDay()).toBe(start);
  });

  test.each([
    // A Sunday, a Monday, the turn of a year, and weeks with a clock change.
    ['2026-03-08', WeekDisplayType.MonSun, '2026-03-02', '2026-03-08'],
    ['2026-03-08', WeekDisplayType.SunSat, '2026-03-08', '2026-03-14'],
    ['2026-03-30', WeekDisplayType.MonSun, '2026-03-30', '2026-04-05'],
    ['2026-03-30', WeekDisplayType.SunSat, '2026-03-29', '2026-04-04'],
    ['2026-01-01', WeekDisplayType.MonSun, '2025-12-29', '2026-01-04'],
    ['2026-10-28', WeekDisplayType.SunSat, '2026-10-25', '2026-10-31'],
  ])('%s lies, with weeks of kind %i, in the week from %s to %s', (day, kind, start, end) => {
    const date = new DozaraDate(`${day}T23:30:00`);
    expect(texts([date.startOfWeek(kind), date.endOfWeek(kind)])).toEqual([
      `${start}T00:00:00`,
      `${end}T23:59:59`,
    ]);
  });
});

test.each([
  '',
  'tomorrow',
  '5',
  '2026-02-29',
  '2026-13-01',
  '2026-00-10',
  '2026-03-09T25:00:00',
  '2026-03-09T24:30:00',
  '2026-02-30T24:00:00',
  '2026-03-09T07:00:00 (about)',
])('refuses the text "%s"', (text) => {
  expect(() => new DozaraDate(text)).toThrow(RangeError);
});

test('an unreadable value is never repeated in the error, nor computed with', () => {
  expect(() => new DozaraDate('Jane Doe 12')).toThrow('Not a date: "xxxx xxx 00"');
  expect(() => new DozaraDate(new Date(Number.NaN))).toThrow(RangeError);
  expect(() => new DozaraDate('2026-03-09').addDays('soon')).toThrow(RangeError);
});

describe('comparing', () => {
  const morning = new DozaraDate('2026-03-09T07:00:00');
  const evening = new DozaraDate('2026-03-09T19:00:00');
  const nextDay = new DozaraDate('2026-03-10T01:00:00');

  test('by day ignores the time of day', () => {
    expect(evening.isSameDayAs(morning)).toBe(true);
    expect(evening.isAfterDay(morning)).toBe(false);
    expect(nextDay.isAfterDay(evening)).toBe(true);
    expect(morning.isSameDayOrAfter(evening)).toBe(true);
    expect(nextDay.isSameDayOrBefore(evening)).toBe(false);
    expect(morning.isBetweenOrSameDayAs(evening, nextDay)).toBe(true);
    expect(nextDay.isBetweenOrSameDayAs(morning, evening)).toBe(false);
  });

  test('by instant is strict, or lets the same instant count', () => {
    expect(morning.isBefore(evening)).toBe(true);
    expect(morning.isBefore(morning.clone())).toBe(false);
    expect(morning.isAfter(morning.clone())).toBe(false);
    expect(morning.isSameDayAndTimeOrBefore(morning.clone())).toBe(true);
    expect(morning.isSameDayAndTimeOrAfter(evening)).toBe(false);
  });

  test('finds the earliest and the latest of a list of texts', () => {
    const dates = ['2026-03-09', '2025-12-31', '2026-03-09T07:00:00'];
    expect(DozaraDate.min(dates)).toEqual(new DozaraDate('2025-12-31'));
    expect(DozaraDate.max(dates)).toEqual(morning);
  });
});

test('counts whole units, negative for an earlier date', () => {
  const start = new DozaraDate('2026-01-31T12:00:00');
  const later = new DozaraDate('2026-03-30T11:59:30');
  expect([later.monthsSince(start), start.monthsSince(later)]).toEqual([1, -1]);
  expect([later.weeksSince(start), later.daysSince(start)]).toEqual([8, 57]);
  expect(start.minutesSince(start.addMinutes(5))).toBe(-5);
});

test('a changed time of day leaves the day alone', () => {
  const date = new DozaraDate('2026-03-09T07:05:00');
  expect(texts([date.makeCopyWith({ hrs: 23, min: 0 }), date.makeCopyWith({ min: 30 })])).toEqual([
    '2026-03-09T23:00:00',
    '2026-03-09T07:30:00',
  ]);
});

test('a phone’s clock is right also where its engine has another zone, as after a flight', () => {
  setTimeZone('America/New_York');
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-540);
  jest.spyOn(Date.prototype, 'getHours').mockReturnValue(21);
  const noon = new Date('2026-01-15T17:00:00Z');
  expect(new DozaraDate(noon).formatAs24hTime()).toBe('12:00');
  expect(propsFromDate(noon).hrs).toBe(12);
  expect(new DozaraDate('2026-01-15T12:00:00').toDate()).toEqual(noon);
  jest.restoreAllMocks();
});
