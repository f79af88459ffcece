/** @jest-environment ./app/foundation/dates/timeZoneEnvironment.ts */
import { DozaraDate } from 'app/foundation/dates';
import { WeekDisplayType } from 'app/foundation/sharedTypes';
import { buildCalendarSections } from './buildCalendarSections';
import { buildDailyData } from './buildDailyData';

declare const setTimeZone: (zone: string) => void;

const { SunSat, MonSun } = WeekDisplayType;

/** Clocks change on March 8 in New York, and at midnight of March 29 in Beirut. */
describe.each(['America/New_York', 'Asia/Beirut'])('in %s', (zone) => {
  beforeAll(() => setTimeZone(zone));

  test.each([
    ['2026-02-01', '2026-02-28', SunSat, { February: 4 }],
    ['2027-02-01', '2027-02-28', MonSun, { February: 4 }],
    ['2026-03-01', '2026-03-31', SunSat, { March: 5 }],
    ['2026-03-01', '2026-03-31', MonSun, { March: 6 }],
    ['2026-03-10', '2026-03-20', SunSat, { March: 2 }],
    ['2029-04-01', '2029-06-30', SunSat, { April: 5, May: 5, June: 5 }],
    // The week of the boundary is in both.
    ['2026-01-31', '2026-03-03', MonSun, { January: 1, February: 5, March: 2 }],
    ['2026-12-28', '2027-01-03', MonSun, { December: 1, January: 1 }],
  ])('%s to %s has its weeks, each day once', (start, end, week, weeksByMonth) => {
    const [startDate, endDate] = [new DozaraDate(start), new DozaraDate(end)];
    const sections = buildCalendarSections(undefined, startDate, endDate, week);
    expect(
      Object.fromEntries(
        sections.map(({ title, data }) => [title.formatAsFullMonth(), data.length]),
      ),
    ).toEqual(weeksByMonth);

    const weeks = sections.flatMap(({ data }) => data);
    const firstWeekdays = weeks.map(({ key }) => key.formatAsShortDayOfWeek());
    expect(new Set(firstWeekdays)).toEqual(new Set([week === SunSat ? 'Sun' : 'Mon']));

    const shown = weeks.flatMap((row) => row.week).filter((day) => day.shouldDisplay);
    const entry = { Date: end } as never;
    expect(shown.map(({ key }) => key)).toEqual(
      Object.keys(buildDailyData([entry], startDate, endDate)),
    );
    expect([shown[0]?.key, shown.at(-1)?.key]).toEqual([start, end]);
  });

  test('exactly the days that the service calls full are at capacity, however it writes them', () => {
    const items = {
      '2026-03-07T00:00:00': true,
      '2026-03-20T00:00:00': false,
      '2026-03-29T00:00:00Z': false,
      '2026-03-31': false,
      // The service doesn't know.
      '2026-03-25': null as never,
    };
    const bounds = [new DozaraDate('2026-03-01'), new DozaraDate('2026-03-31')] as const;
    const [march] = buildCalendarSections({ items }, ...bounds, SunSat);
    const days = march?.data.flatMap((row) => row.week) ?? [];
    expect(days.filter((day) => day.isAtCapacity).map(({ key }) => key)).toEqual([
      '2026-03-20',
      '2026-03-29',
      '2026-03-31',
    ]);
  });
});
