import { DozaraDate } from 'app/foundation/dates';
import { WeekDisplayType } from 'app/foundation/sharedTypes';
import { monthTitle, weekTitle } from './scheduleTitle';

const { MonSun, SunSat } = WeekDisplayType;

test.each([
  ['2025-03-05', MonSun, "Mar'25"],
  ['2025-04-02', MonSun, "Mar - Apr'25"],
  ['2025-12-29', MonSun, "Dec'25 - Jan'26"],
  ['2026-01-04', MonSun, "Dec'25 - Jan'26"],
  ['2026-01-04', SunSat, "Jan'26"],
])('the week of %s, of kind %i, reads %s', (text, kind, title) => {
  const day = new DozaraDate(text);
  expect(weekTitle(day.startOfWeek(kind), day.endOfWeek(kind))).toBe(title);
});

test('a month reads with its year', () => {
  expect(monthTitle(new DozaraDate('2026-01-31'))).toBe("Jan '26");
});
