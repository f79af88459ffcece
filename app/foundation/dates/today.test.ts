/** @jest-environment ./app/foundation/dates/timeZoneEnvironment.ts */
import { act, renderHook } from '@testing-library/react';
import { eventEmitter, RESUME_COMPLETE_EVENT } from '../appEvents';
import { DozaraDate } from './DozaraDate';
import { followClocksOf, getNow, getToday, useToday } from './today';

declare const setTimeZone: (zone: string) => void;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  followClocksOf(undefined);
});

function openAt(zone: string, time: string) {
  setTimeZone(zone);
  jest.setSystemTime(new Date(time));
  const days: string[] = [];
  const { unmount } = renderHook(() => days.push(useToday().formatAsYearMonthDay()));
  return { days, unmount };
}

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const HOUR_MS = 3_600_000;

test.each([
  // The night before, hours until the next day begins there, that day, and the day after it.
  ['Asia/Tokyo', '2025-12-31T22:00:00+09:00', 2, '2026-01-01', 24],
  ['Asia/Tokyo', '2025-12-31T23:51:00+09:00', 0.15, '2026-01-01', 24],
  ['America/New_York', '2026-03-07T22:00:00-05:00', 2, '2026-03-08', 23],
  ['America/New_York', '2026-10-31T22:00:00-04:00', 2, '2026-11-01', 25],
  ['Asia/Beirut', '2026-03-28T22:00:00+02:00', 2, '2026-03-29', 23],
  ['Asia/Beirut', '2026-10-24T22:00:00+03:00', 3, '2026-10-25', 24],
])('in %s, from %s, the next day begins after %d hours', (zone, time, hours, nextDay, length) => {
  const { days, unmount } = openAt(zone, time);
  pass(hours * HOUR_MS - 1);
  expect(days).toHaveLength(1);
  pass(1);
  expect(days.slice(1)).toEqual([nextDay]);
  pass(length * HOUR_MS - 1);
  expect(days).toHaveLength(2);
  pass(1);
  expect(days).toHaveLength(3);

  unmount();
  expect(jest.getTimerCount()).toBe(0);
});

test('a place in another zone has its own day, which begins when it begins there', () => {
  setTimeZone('America/New_York');
  jest.setSystemTime(new Date('2026-03-04T18:00:00Z'));
  const days: string[] = [];
  const { unmount } = renderHook(() =>
    days.push(useToday('Asia/Kathmandu').formatAsYearMonthDay()),
  );
  pass(HOUR_MS / 4 - 1);
  expect(days).toEqual(['2026-03-04']);
  pass(1);
  expect(days).toEqual(['2026-03-04', '2026-03-05']);
  unmount();
});

test('now and today are the company’s, wherever the phone is', () => {
  const { days, unmount } = openAt('Pacific/Auckland', '2026-03-05T09:00:00+13:00');
  act(() => followClocksOf('America/New_York'));
  expect(days).toEqual(['2026-03-05', '2026-03-04']);
  pass(9 * HOUR_MS);
  expect(days).toEqual(['2026-03-05', '2026-03-04', '2026-03-05']);
  unmount();

  expect(getNow().toNonZonedString()).toBe('2026-03-05T00:00:00');
  expect(getNow('Asia/Tokyo').toNonZonedString()).toBe('2026-03-05T14:00:00');
  // The service's texts have no zone, and the phone's calendars show the day that they are given.
  expect(new DozaraDate('2026-03-05T00:01:00').isAfter(getNow())).toBe(true);
  expect(getNow().minutesSince(new DozaraDate('2026-03-04T23:30:00'))).toBe(30);
  expect(getToday()).toEqual(new DozaraDate('2026-03-05'));
  expect(getToday().toDate()).toEqual(new Date(2026, 2, 5));
});

test('in a zone that the phone doesn’t know, it’s the company’s day', () => {
  const { unmount } = openAt('Pacific/Auckland', '2026-03-05T09:00:00+13:00');
  const dayThere = () => getToday('Eastern Standard Time').formatAsYearMonthDay();
  expect(dayThere()).toBe('2026-03-05');
  act(() => followClocksOf('America/New_York'));
  expect(dayThere()).toBe('2026-03-04');
  expect(getNow('Eastern Standard Time')).toEqual(getNow());
  unmount();
});

test.each([
  ['comes back to the foreground', () => document.dispatchEvent(new Event('visibilitychange'))],
  ['has resumed', () => eventEmitter.emit(RESUME_COMPLETE_EVENT)],
])(
  'a phone that slept through midnight, or travelled, shows the day once the app %s',
  (_, wake) => {
    const { days, unmount } = openAt('America/New_York', '2026-03-04T22:00:00-05:00');
    jest.setSystemTime(new Date('2026-03-06T08:00:00-05:00'));
    act(() => void wake());
    setTimeZone('Asia/Tokyo');
    jest.setSystemTime(new Date('2026-03-06T12:00:00-05:00'));
    act(() => void wake());
    expect(days).toEqual(['2026-03-04', '2026-03-06', '2026-03-07']);
    unmount();
  },
);

test('everything on screen follows one timer', () => {
  const first = openAt('Asia/Tokyo', '2026-03-04T22:00:00+09:00');
  const second = openAt('Asia/Tokyo', '2026-03-04T22:00:00+09:00');
  expect(jest.getTimerCount()).toBe(1);
  first.unmount();
  pass(3 * HOUR_MS);
  expect(second.days).toEqual(['2026-03-04', '2026-03-05']);
  second.unmount();
});
