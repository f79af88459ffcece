import { act, renderHook } from '@testing-library/react';
import { Log } from '../log';
import { DateFormatType } from '../sharedTypes';
import { useDateForCompany } from './shownDates';

const company = { DateFormatType: DateFormatType.UnitedStates, TimeFormat: 'H:mm' };
const TOKYO = 'Asia/Tokyo';
const NEW_YORK = 'America/New_York';

beforeEach(() => {
  jest.spyOn(Log, 'warn').mockImplementation();
  // In Tokyo the next day has begun.
  jest.useFakeTimers({ now: new Date('2026-03-10T16:00:00Z') });
});
afterEach(() => jest.useRealTimers());

test.each([
  ['of today there', '2026-03-10T15:30:00Z', TOKYO, '0:30'],
  ['of yesterday there', '2026-03-10T14:30:00Z', TOKYO, '3/10/2026'],
  ['of today elsewhere', '2026-03-10T14:30:00Z', NEW_YORK, '10:30'],
  ['without a "Z"', '2026-03-10T14:30:00', NEW_YORK, '10:30'],
  ['of a week ago', '2026-03-03T02:00:00Z', NEW_YORK, '3/2/2026'],
  ['without a date', null, NEW_YORK, ''],
  ['with a date that nobody can read', 'soon', NEW_YORK, ''],
])('a row %s', (_, date, IanaTimeZone, text) => {
  const { result } = renderHook(() => useDateForCompany(date, { ...company, IanaTimeZone }));
  expect(result.current).toBe(text);
});

test('a zone that the phone does not know costs no date', () => {
  const there = { ...company, IanaTimeZone: 'Mars/Olympus' };
  const { result } = renderHook(() => useDateForCompany('2026-02-03T12:00:00Z', there));
  expect(result.current).toBe('2/3/2026');
});

test('a time of tonight is a date once it is yesterday’s there', () => {
  const there = { ...company, IanaTimeZone: NEW_YORK };
  const { result } = renderHook(() => useDateForCompany('2026-03-10T15:00:00Z', there));
  expect(result.current).toBe('11:00');
  act(() => jest.advanceTimersByTime(12 * 3_600_000));
  expect(result.current).toBe('3/10/2026');
});
