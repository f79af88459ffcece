import { act, renderHook } from '@testing-library/react';
import { DozaraDate } from './DozaraDate';
import { useDayOnShow } from './useDayOnShow';

const DAY_MS = 24 * 3_600_000;

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 30, 22) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['none', undefined, ['2026-12-30', '2026-12-31', '2027-01-01']],
  ['today', '2026-12-30', ['2026-12-30', '2026-12-31', '2027-01-01']],
  ['tomorrow, which comes', '2026-12-31', ['2026-12-31', '2026-12-31', '2027-01-01']],
  ['a later one', '2027-01-05', ['2027-01-05', '2027-01-05', '2027-01-05']],
])('the day on show from night to night, when the chosen day is %s', (_, day, shown) => {
  const { result } = renderHook(() => useDayOnShow());
  act(() => result.current[1](day === undefined ? day : new DozaraDate(day)));
  const days = [result.current[0].formatAsYearMonthDay()];
  for (const _night of ['first', 'second']) {
    act(() => jest.advanceTimersByTime(DAY_MS));
    days.push(result.current[0].formatAsYearMonthDay());
  }
  expect(days).toEqual(shown);
});
