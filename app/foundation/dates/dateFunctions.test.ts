import { Log } from '../log';
import { DateFormatType, TimeDisplayFormatType } from '../sharedTypes';
import {
  buildFormattedTimespanAsParts,
  type CompanyDateConventions,
  DateFormatPatterns,
  DozaraDate,
  formatCompanyShortDate,
  formatDate,
  formatDateForSerialization,
  getLocalDateOnly,
  getLocalTime,
  makeDateWithTimeString,
  makeDateWithUTCString,
  numericMonthAndDayForCompany,
  parseDateTimeString,
  parseTimeString,
  sortDateStringsAscending,
} from './index';

const american: CompanyDateConventions = {
  DateFormat: 'MM/DD/YYYY',
  DateFormatType: DateFormatType.UnitedStates,
  TimeFormat: 'h:mm a',
};
const international: CompanyDateConventions = {
  DateFormatType: DateFormatType.International,
  TimeFormatType: TimeDisplayFormatType.Hour24,
};

const evening = new DozaraDate('2026-03-09T19:05:00');
const midnight = new DozaraDate('2026-12-31');

test.each([
  ['YYYY-MM-DD', '2026-03-09'],
  ['MMDD', '0309'],
  ["MMM ''YY", "Mar '26"],
  ['EEE', 'Mon'],
  ['MMM:d', 'Mar:9'],
  ['dd/MM/yyyy HH:mm:ss', '09/03/2026 19:05:00'],
  [DateFormatPatterns.longDate, 'Monday, March 9, 2026'],
  [DateFormatPatterns.shortDayAndShortDate, 'Mon, Mar 9, 2026'],
  [DateFormatPatterns.numericMonthAndDateInternational, '9/3'],
  [DateFormatPatterns.hourMinute12Hour, '7:05 PM'],
  [DateFormatPatterns.hourMinute12HourLower, '7:05 pm'],
  [DateFormatPatterns.timeWithSingleLowerCase, '7:05p'],
  [DateFormatPatterns.time24hrWithSingleLowerCase, '19:05'],
])('writes the pattern %s', (pattern, expected) => {
  expect(evening.format(pattern)).toBe(expected);
});

test('writes midnight and noon as 12 on a 12-hour clock', () => {
  expect(midnight.formatAs12hTime()).toBe('12:00 AM');
  expect(midnight.addHours(12).formatAs12hTime()).toBe('12:00 PM');
  expect(midnight.formatAs24hTime()).toBe('0:00');
});

test.each([
  ['YearMonthDay24hTime', '2026-03-09T19:05:00'],
  ['YearMonth', '2026-03'],
  ['24hTime', '19:05'],
  ['ShortDate', 'Mar 9, 2026'],
  ['MonthDayYear', 'March 9, 2026'],
  ['FullMonthAndYear', 'March 2026'],
  ['LongMonthAndShortYear', "March '26"],
  ['LongDayAndShortDate', 'Monday, Mar 9, 2026'],
] as const)('formatAs%s gives %s', (name, expected) => {
  expect(evening[`formatAs${name}`]()).toBe(expected);
});

test.each([
  ['Date', '03/09/2026', '9/3/2026'],
  ['Time', '7:05 pm', '19:05'],
  ['ShortDate', 'Mar 9, 2026', '9 Mar 2026'],
  ['ShortDateYear', '3/9/2026', '9/3/2026'],
  ['ShortMonthAndDay', 'Mar 9', '9 Mar'],
  ['LongMonthAndDay', 'March 9', '9 March'],
  ['LongMonthDayAndYear', 'March 9, 2026', '9 March 2026'],
  ['LongDayAndDate', 'Monday, 03/09/2026', 'Monday, 9/3/2026'],
  ['ShortMonthDateYearTime', 'Mar 9, 2026 7:05 pm', '9 Mar 2026 19:05'],
  ['ShortMonthDateYearShortTime', 'Mar 9, 2026 7:05p', '9 Mar 2026 19:05'],
] as const)('formatAs%sForCompany follows the conventions', (name, unitedStates, elsewhere) => {
  const write = evening[`formatAs${name}ForCompany`].bind(evening);
  expect([write(american), write(international)]).toEqual([unitedStates, elsewhere]);
});

test('a short time shows the minutes of a full hour only on request', () => {
  const full = new DozaraDate('2026-03-09T07:00:00');
  expect(full.formatAsLowerAbbreviatedMeridiemForCompany(american)).toBe('7a');
  expect(full.formatAsLowerAbbreviatedMeridiemForCompany(american, true)).toBe('7:00a');
  expect(full.formatAsLowerAbbreviatedMeridiemForCompany(international)).toBe('7:00');
});

test.each([
  ['7:05', { hrs: 7, min: 5 }],
  ['07:05:30.250', { hrs: 7, min: 5, sec: 30, ms: 250 }],
  ['07:05:30.25', { hrs: 7, min: 5, sec: 30 }],
  ['07:05:30Z', { hrs: 7, min: 5 }],
  ['10:', { hrs: 10, min: 0 }],
  ['1:2:3:4', { hrs: 1, min: 2 }],
  ['25: 61', { hrs: 25, min: 61 }],
  ['noon', undefined],
  ['x:05', undefined],
])('reads the time %s', (text, expected) => {
  expect(parseTimeString(text)).toEqual(expected);
});

test.each([
  ['2024-03-09', { year: 2024, month: 3, day: 9 }],
  ['2024-03-09T07:05', { year: 2024, month: 3, day: 9, hrs: 7, min: 5 }],
  [
    '2024-03-09T07:05:30.1234567Z',
    { year: 2024, month: 3, day: 9, hrs: 7, min: 5, sec: 30, ms: 123 },
  ],
])('reads the wall clock of %s', (text, expected) => {
  expect(parseDateTimeString(text)).toEqual(expected);
});

describe('today', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 9, 15, 30) }));
  afterEach(() => jest.useRealTimers());

  test('a time of day is one of today, an unreadable one is now', () => {
    expect(makeDateWithTimeString('7:5').toNonZonedString()).toBe('2026-03-09T07:05:00');
    expect(makeDateWithTimeString('25:00').toNonZonedString()).toBe('2026-03-10T01:00:00');
    expect(makeDateWithTimeString('soon').toNonZonedString()).toBe('2026-03-09T15:30:00');
  });

  test.each([
    ['2026-03-08T02:30:00Z', new Date(2026, 2, 8, 2, 30)],
    ['2026-03-08T00:00:00', new Date(2026, 2, 8)],
    ['2026-03-08', new Date(2026, 2, 8, 19)],
    [null, new Date(2026, 2, 9, 19)],
  ])('%s shows that wall clock, at the default hour without a time', (text, expected) => {
    expect(getLocalTime(text, 19)).toEqual(expected);
  });

  test('a missing date is no text, never today', () => {
    expect(formatDate(null, 'YYYY')).toBe('');
    expect(formatCompanyShortDate('', american)).toBe('');
    expect(buildFormattedTimespanAsParts('2026-03-08T07:00:00', undefined, 'h:mm a')).toEqual({
      start: '7:00 am',
      end: '',
    });
  });
});

test('days are sorted, cut out and sent as calendar days', () => {
  const days = ['2026-03-09T00:00:00', '2025-12-31', '2026-01-01'];
  expect(days.sort(sortDateStringsAscending).map(getLocalDateOnly)).toEqual([
    '2025-12-31',
    '2026-01-01',
    '2026-03-09',
  ]);
  expect(formatDateForSerialization(new Date(2026, 2, 9, 23, 59))).toBe('2026-03-09');
});

describe('UTC texts', () => {
  const utc = '2026-03-09T03:30:00.123Z';

  test.each([
    ['America/New_York', '2026-03-08T23:30:00'],
    ['Asia/Tokyo', '2026-03-09T12:30:00'],
    ['Asia/Kolkata', '2026-03-09T09:00:00'],
    ['UTC', '2026-03-09T03:30:00'],
  ])("show the wall clock of the company's zone %s, at the same instant", (zone, expected) => {
    const date = makeDateWithUTCString(utc, zone);
    expect(date.toNonZonedString()).toBe(expected);
    expect(date.toISOString()).toBe(utc);
  });

  test.each<[string, (date: DozaraDate) => DozaraDate, string, string]>([
    ['7 hours later', (date) => date.addHours(7), '2026-03-08T08:30:00', '12:30'],
    ['the day after', (date) => date.addDays(1), '2026-03-09T00:30:00', '04:30'],
    ['7:00', (date) => date.startOf('day').addHours(7), '2026-03-08T07:00:00', '11:00'],
    ['that midnight', (date) => date.endOf('day').addMinutes(1), '2026-03-09T00:00:59', '04:00'],
  ])("keep to the clock of the company's zone: %s", (_, change, expected, utcTime) => {
    // An hour and a half before the clocks go forward in New York.
    const date = change(makeDateWithUTCString('2026-03-08T05:30:00Z', 'America/New_York'));
    expect(date.toNonZonedString()).toBe(expected);
    expect(date.toISOString().slice(11, 16)).toBe(utcTime);
  });

  test.each([
    ['h12', 'Europe/Madrid'],
    ['h24', 'Europe/Rome'],
  ] as const)('show the right hour on a phone whose own clock is %s', (hourCycle, zone) => {
    const Clock = Intl.DateTimeFormat;
    const makeClock = jest
      .spyOn(Intl, 'DateTimeFormat')
      .mockImplementation(function ofPhone(locale, options) {
        return new Clock(locale, { ...options, hourCycle });
      });
    const times = ['23:00', '11:00', '12:30'].map((time) =>
      makeDateWithUTCString(`2026-01-15T${time}:00Z`, zone).toNonZonedString(),
    );
    makeClock.mockRestore();
    expect(times).toEqual(['2026-01-16T00:00:00', '2026-01-15T12:00:00', '2026-01-15T13:30:00']);
  });

  test('the same day begins earlier in Tokyo than in New York', () => {
    const [tokyo, newYork] = ['Asia/Tokyo', 'America/New_York'].map((zone) =>
      makeDateWithUTCString('2026-06-01T12:00:00Z', zone).startOf('day'),
    ) as [DozaraDate, DozaraDate];
    expect(tokyo.isSameDayAs(newYork)).toBe(true);
    expect(tokyo.isBefore(newYork)).toBe(true);
  });

  test('keep the list alive when the zone is unknown, and say so once', () => {
    const warn = jest.spyOn(Log, 'warn').mockImplementation(() => undefined);
    const dates = [utc, utc].map((text) => makeDateWithUTCString(text, 'Mars/Olympus'));
    expect(dates).toEqual(Array(2).fill(new DozaraDate(utc)));
    expect(warn).toHaveBeenCalledTimes(1);
    warn.mockRestore();
  });

  test('fail when they are no dates', () => {
    expect(() => makeDateWithUTCString('soon', 'Asia/Tokyo')).toThrow(
      'Error converting time: soon for tz: Asia/Tokyo',
    );
  });
});

test.each([
  ['M/D/YYYY', DateFormatType.UnitedStates, '3/9/2026', '3/9'],
  ['DD.MM.YYYY', DateFormatType.International, '9/3/2026', '9/3'],
  ['YYYY-MM-DD', DateFormatType.International, '2026-03-09', '9 Mar'],
  ['D/M/YYYY', undefined, '9/3/2026', '9/3'],
  ['EEEE', DateFormatType.UnitedStates, '3/9/2026', '3/9'],
  [null, DateFormatType.International, '9/3/2026', '9/3'],
])('a company that writes %s has one order on all pages', (DateFormat, type, date, day) => {
  const company = { DateFormat, DateFormatType: type };
  expect(evening.formatAsShortDateYearForCompany(company)).toBe(date);
  expect(evening.format(numericMonthAndDayForCompany(company))).toBe(day);
});
