import { DateFormatType } from 'app/foundation/sharedTypes';
import { formatReceivedTime } from './noticeDates';
import type { NotificationCenterItem } from './types';

test('the time on the page of a notice is that of the company', () => {
  const company = { DateFormatType: DateFormatType.UnitedStates, TimeFormat: 'H:mm' };
  const notice = { DateCreatedLocal: '2026-03-10T23:05:00' } as NotificationCenterItem;
  expect(formatReceivedTime(notice, company)).toBe('Mar 10, 2026 23:05');
});
