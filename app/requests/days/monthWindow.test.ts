/** @jest-environment ./app/foundation/dates/timeZoneEnvironment.ts */
import { DozaraDate } from 'app/foundation/dates';
import { WeekDisplayType } from 'app/foundation/sharedTypes';
import { getRangeStartAndEnd } from './monthWindow';

declare const setTimeZone: (zone: string) => void;

const { SunSat, MonSun } = WeekDisplayType;

test.each([
  ['a month', SunSat, '2026-04-17', 0, '2026-03-29', '2026-05-09'],
  ['the same with weeks from Monday', MonSun, '2026-04-17', 0, '2026-03-30', '2026-05-10'],
  ['a month that begins with a week', SunSat, '2026-02-28', 0, '2026-02-01', '2026-03-14'],
  ['the last of a year', MonSun, '2026-12-31', 0, '2026-11-30', '2027-01-10'],
  [
    'a month without a midnight, and those beside it',
    SunSat,
    '2026-09-30',
    1,
    '2026-07-26',
    '2026-11-07',
  ],
])('the days of %s are those that its six weeks show', (_, week, day, around, first, last) => {
  for (const zone of ['America/Santiago', 'Asia/Tokyo']) {
    setTimeZone(zone);
    const company = { EffectiveWeekDisplayType: week };
    expect(getRangeStartAndEnd(company, around, new DozaraDate(day))).toEqual({
      startDate: first,
      endDate: last,
    });
  }
});
