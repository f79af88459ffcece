/** @jest-environment ./app/foundation/dates/timeZoneEnvironment.ts */
import { DozaraDate } from 'app/foundation/dates';
import { ScheduleModeType, WeekDisplayType } from 'app/foundation/sharedTypes';
import { ScheduleDateUpdateSource as Source } from '../../state/context';
import { ScheduleViewTypes } from '../../state/scheduleViews';
import {
  type DateRange,
  getInitialRangeValue,
  getNextDateRange,
  RangeResetType,
} from './dateWindows';

declare const setTimeZone: (zone: string) => void;

const { List, Month } = ScheduleModeType;
const { MonSun, SunSat } = WeekDisplayType;
const { ResetToToday, ResetToSelectedDate } = RangeResetType;

const write = ({ rangeStart, rangeEnd }: DateRange) =>
  `${rangeStart.formatAsYearMonthDay()} to ${rangeEnd.formatAsYearMonthDay()}`;

// The clocks change within these windows, in the last of the zones at midnight.
describe.each(['America/New_York', 'Europe/London', 'Asia/Tokyo', 'Asia/Beirut'])(
  'in %s',
  (zone) => {
    beforeAll(() => {
      setTimeZone(zone);
      jest.useFakeTimers({ now: new Date(2025, 2, 5, 8) });
    });
    afterAll(() => jest.useRealTimers());

    test.each([
      [List, MonSun, ResetToSelectedDate, '2025-06-10', '2025-06-10 to 2025-07-08'],
      [List, MonSun, ResetToToday, '2025-02-19', '2025-02-19 to 2025-04-02'],
      [List, MonSun, ResetToToday, '2025-06-10', '2025-03-05 to 2025-04-02'],
      // Six whole weeks or more, also of a February that fills just four.
      [Month, MonSun, ResetToSelectedDate, '2025-03-20', '2025-02-24 to 2025-04-13'],
      [Month, SunSat, ResetToSelectedDate, '2025-03-20', '2025-02-23 to 2025-04-12'],
      [Month, MonSun, ResetToSelectedDate, '2027-02-14', '2027-02-01 to 2027-03-21'],
      [Month, SunSat, ResetToSelectedDate, '2025-12-31', '2025-11-30 to 2026-01-17'],
    ])('mode %i, weeks of kind %i, reset %i, at %s: %s', (mode, week, reset, day, expected) => {
      const date = new DozaraDate(day);
      const window = getInitialRangeValue(date, mode, ScheduleViewTypes.CurrentUser, week, reset);
      expect(write(window.viewRange)).toBe(expected);
    });

    test.each([
      ['2025-03-19', Source.ListView, undefined],
      ['2025-03-20', Source.ListView, 'and 2025-04-02 to 2025-04-17'],
      ['2025-03-04', Source.ListView, '2025-03-04 to 2025-04-01'],
      ['2025-04-03', undefined, '2025-04-03 to 2025-05-01'],
      ['2025-03-10', Source.SnapToToday, undefined],
      ['2025-03-10', Source.StaffTargetPeriodChange, undefined],
      ['2025-03-10', Source.DatePickerHeader, '2025-03-10 to 2025-04-07'],
      ['2025-03-10', Source.HybridDatePickerChange, '2025-03-10 to 2025-04-07'],
    ])('a list from 5 March to 2 April, at %s by source %s: %s', (day, source, expected) => {
      const viewType = ScheduleViewTypes.CurrentUser;
      const opened = new DozaraDate('2025-03-05');
      const current = getInitialRangeValue(opened, List, viewType, MonSun, ResetToSelectedDate);
      const date = new DozaraDate(day);
      const next = getNextDateRange(List, date, current, viewType, MonSun, source)?.fetchMetadata;
      expect(next && `${next.replace ? '' : 'and '}${write(next.range)}`).toBe(expected);
    });
  },
);
