import { act, renderHook } from '@testing-library/react';
import { DozaraDate } from './DozaraDate';
import { useDayOnShow } from './useDayOnShow';

const DAY_MS = 24 * 3_600_000;

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 30, 22) }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('at midnight not all phones ask for the new day in the same second', () => {
  const lengthOfWait = (chance: number) => {
    jest.setSystemTime(new Date(2026, 11, 30, 23, 59, 50));
    jest.spyOn(Math, 'random').mockReturnValue(chance);
    const { result, unmount } = renderHook(() => useDayOnShow());
    let seconds = -10;
    while (result.current[0].formatAsYearMonthDay() === '2026-12-30') {
      act(() => jest.advanceTimersByTime(1000));
      seconds += 1;
    }
    unmount();
    return seconds;
  };
  expect([0.1, 0.5, 0.9].map(lengthOfWait)).toEqual([3, 15, 27]);
});

test('whoever comes back in the morning sees the new day at once', () => {
  const { result } = renderHook(() => useDayOnShow());
  jest.setSystemTime(new Date(2026, 11, 31, 6));
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(result.current[0].formatAsYearMonthDay()).toBe('2026-12-31');
});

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
