import { DozaraDate } from 'app/foundation/dates';
import { OccurrenceRangeType, type ScheduleStaffTarget, type StaffTargetPeriod } from './api';
import {
  describeProgress,
  findPeriod,
  getDayToShow,
  getSelectedStaffTarget,
  listTargetsInEffect,
  widenRange,
} from './targetPeriods';

const date = (text: string) => new DozaraDate(text);
const text = (day: DozaraDate | undefined) => day?.formatAsYearMonthDay();

const { Weeks, Months, Years } = OccurrenceRangeType;

const target = (changes: Partial<ScheduleStaffTarget> = {}): ScheduleStaffTarget => ({
  scheduleStaffTargetKey: 1,
  name: 'Hours',
  startDate: '2026-01-05T00:00:00',
  occurrenceRangeType: Weeks,
  occurrenceRangeValue: 2,
  ...changes,
});

const periodsOf = (...spans: [string, string][]): StaffTargetPeriod[] =>
  spans.map(([startDate, endDate]) => ({
    startDate: `${startDate}T00:00:00`,
    endDate: `${endDate}T00:00:00`,
    interval: '',
    typeDescription: '',
  }));

describe.each([
  {
    name: 'periods that share a day',
    periods: periodsOf(['2026-01-05', '2026-01-19'], ['2026-01-19', '2026-02-02']),
    today: '2026-01-19T23:30:00',
    position: 0,
    next: '2026-01-20',
  },
  {
    name: 'months that begin on the 31st, or on the last day',
    periods: periodsOf(['2026-01-31', '2026-02-27'], ['2026-02-28', '2026-03-30']),
    today: '2026-02-27',
    position: 0,
    next: '2026-02-28',
  },
  {
    name: 'the last period that is known',
    periods: periodsOf(['2026-01-05', '2026-01-18'], ['2026-01-19', '2026-02-01']),
    today: '2026-02-01',
    position: 1,
    next: undefined,
  },
])('$name', ({ periods, today, position, next }) => {
  test('the day has its period, and the arrow leads into the next one', () => {
    expect(findPeriod(periods, date(today))).toBe(position);
    const day = getDayToShow(periods, position + 1);
    expect(text(day)).toBe(next);
    if (day) expect(findPeriod(periods, day)).toBe(position + 1);
  });
});

test.each([
  [Weeks, 4, '2026-04-01', '2026-08-31'],
  [Months, 3, '2025-12-01', '2026-12-31'],
  [Years, 1, '2024-06-01', '2028-06-30'],
])('two whole periods are loaded on either side (type %s, %s long)', (type, value, start, end) => {
  const hours = target({ occurrenceRangeType: type, occurrenceRangeValue: value });
  const range = widenRange(undefined, date('2026-06-07'), hours);
  expect([text(range.startDay), text(range.endDay)]).toEqual([start, end]);

  // Whoever scrolls on asks for nothing more at first, and never again for what is there.
  expect(widenRange(range, date('2026-06-30'), hours)).toBe(range);
  const wider = widenRange(range, date('2026-08-15'), hours);
  expect(text(wider.startDay)).toBe(start);
  expect(wider.endDay.isAfter(range.endDay)).toBe(true);
});

test('a choice that does not count today gives way to the first target that does', () => {
  const summer = target({
    scheduleStaffTargetKey: 2,
    startDate: '2026-06-01T00:00:00',
    endDate: '2026-08-30T00:00:00',
  });
  const followedOn = (day: string) =>
    getSelectedStaffTarget(listTargetsInEffect([target(), summer], date(day)), 2)
      ?.scheduleStaffTargetKey;
  expect(['2026-05-31', '2026-06-01', '2026-08-30', '2026-08-31'].map(followedOn)).toEqual([
    1, 2, 2, 1,
  ]);
});

test('before there is anything to count, nothing of a target is reached', () => {
  const period = { staffTarget: { actualValue: null, mobileTarget: 40 } };
  expect(describeProgress(period as StaffTargetPeriod)).toBe('0 of 40');
});
