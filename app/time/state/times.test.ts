/** @jest-environment ./app/foundation/dates/timeZoneEnvironment.ts */
import { formatPunchTime, isInFuture, type WallText } from './times';

declare function setTimeZone(zone: string): void;

const company = { IanaTimeZone: 'America/New_York', DateFormat: 'M/D/YYYY', TimeFormat: 'h:mm a' };

describe.each(['America/New_York', 'Asia/Tokyo', 'Pacific/Honolulu'])(
  'on a phone in %s',
  (zone) => {
    beforeEach(() => {
      setTimeZone(zone);
      jest.useFakeTimers({ now: Date.parse('2027-03-10T12:05:00Z') });
    });
    afterEach(() => jest.useRealTimers());

    test.each([
      ['2027-03-10T12:05:00Z', '7:05 am'],
      ['2027-03-10T12:05:00+00:00', '7:05 am'],
      // Somebody forgot to clock out.
      ['2027-03-10T04:59:00Z', '11:59 pm on Mar 9'],
      // After the clocks have changed.
      ['2027-03-15T12:05:00.123Z', '8:05 am on Mar 15'],
      // What has no zone is what the company's clock showed, also at a time that is skipped elsewhere.
      ['2027-03-14T02:30:00', '2:30 am on Mar 14'],
    ])('%s is %s at the hospital', (text, shown) => {
      expect(formatPunchTime(text, company)).toBe(shown);
    });

    test('today is the hospital’s, also where the next day has begun', () => {
      jest.setSystemTime(new Date('2027-03-10T23:30:00Z'));
      expect(formatPunchTime('2027-03-10T23:05:00Z', company)).toBe('6:05 pm');
    });

    test.each([
      ['2027-03-10T07:04:00', false],
      ['2027-03-10T07:06:00', true],
    ])('%s is in the future: %s', (time, expected) => {
      expect(isInFuture(time as WallText, company)).toBe(expected);
    });

    test.each([
      ['before the clocks go back', '05:10', true],
      ['after it', '06:10', false],
    ])('at 1:10 %s (%s in UTC), 1:30 is in the future: %s', (_, utc, expected) => {
      jest.setSystemTime(new Date(`2026-11-01T${utc}:00Z`));
      expect(isInFuture('2026-11-01T01:30:00' as WallText, company)).toBe(expected);
    });
  },
);
