/** @jest-environment ./app/foundation/dates/timeZoneEnvironment.ts */
import { DozaraDate } from 'app/foundation/dates';
import { firstDayOfWeek, getMonthWeeks, monthOf, weekOf } from './calendarDays';

declare const setTimeZone: (zone: string) => void;

const SUNDAY = 0;
const MONDAY = 1;

describe.each(['America/New_York', 'Europe/London', 'Asia/Tokyo', 'Asia/Beirut'])(
  'in %s',
  (zone) => {
    beforeAll(() => setTimeZone(zone));

    test.each([
      // The month, the weeks' first day, and the first and last day of its grid.
      ['2026-02', SUNDAY, '2026-02-01', '2026-03-14'],
      ['2026-02', MONDAY, '2026-01-26', '2026-03-08'],
      // Clocks go forward in it, in Beirut at midnight of the 29th.
      ['2026-03', MONDAY, '2026-02-23', '2026-04-05'],
      ['2026-10', SUNDAY, '2026-09-27', '2026-11-07'],
      ['2025-12', MONDAY, '2025-12-01', '2026-01-11'],
      ['2026-01', SUNDAY, '2025-12-28', '2026-02-07'],
      ['1969-12', MONDAY, '1969-12-01', '1970-01-11'],
    ])('%s with weeks from day %i runs from %s to %s', (text, startDayOfWeek, first, last) => {
      const month = monthOf(new DozaraDate(`${text}-01`));
      const days = getMonthWeeks(month, startDayOfWeek).flat();
      const expected = days.map((_, index) => new DozaraDate(first).addDays(index));

      expect(days.map(({ key }) => key)).toEqual(expected.map((day) => day.formatAsYearMonthDay()));
      expect(days.at(-1)?.key).toBe(last);
      expect(days.filter((day) => day.month === month).map(({ key }) => key.slice(0, 7))).toEqual(
        Array(new DozaraDate(`${text}-01`).endOf('month').getDay()).fill(text),
      );
    });

    test('every moment of a day lies in the week that begins on or before it', () => {
      for (const day of ['2026-03-29', '2026-03-30', '2025-12-31', '2026-01-01', '1969-12-31']) {
        for (const startDayOfWeek of [SUNDAY, MONDAY]) {
          const moment = new DozaraDate(`${day}T23:59:00`);
          const first = firstDayOfWeek(weekOf(moment, startDayOfWeek), startDayOfWeek);
          expect(first.format('EEE')).toBe(startDayOfWeek === SUNDAY ? 'Sun' : 'Mon');
          expect(moment.daysSince(first)).toBeGreaterThanOrEqual(0);
          expect(moment.daysSince(first)).toBeLessThan(7);
        }
      }
    });
  },
);
