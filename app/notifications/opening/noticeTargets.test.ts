import { FeatureKey, NotificationCenterItemType as Kind } from 'app/foundation/sharedTypes';
import type { NotificationCenterItem } from '../types';
import { findNoticeTarget } from './noticeTargets';

const notice = (kind: number, about: Partial<NotificationCenterItem> = {}) =>
  ({ NotificationCenterItemType: kind, ...about }) as NotificationCenterItem;
const request = { RequestKey: 'r' };
const bundled = { RequestKey: 'r', RequestBundleKey: 'b' };
const shift = { SwapMarketItemKey: 's' };

const opens = (screen: string, params: object = {}) => ({
  screen: `NotificationCenter${screen}`,
  params: expect.objectContaining(params),
});
const decide = { showActions: 'APPROVE_REJECT' };
const undo = { showActions: 'UNDO' };

const BUNDLING = { isBundling: true, isOn: () => true };
const WITHOUT = { isBundling: false, isOn: () => false };

test.each([
  [
    'a request that waits',
    notice(Kind.RequestPendingApproval, request),
    BUNDLING,
    opens('RequestDetails', { requestKey: 'r', ...decide }),
  ],
  ['a decided one', notice(Kind.RequestDenied, request), BUNDLING, opens('RequestDetails', undo)],
  [
    'a returned bundle',
    notice(Kind.RequestReturned, bundled),
    BUNDLING,
    opens('RequestBundleSummary', {
      requestBundleKey: 'b',
      fromRoute: 'NotificationCenter',
      ...decide,
    }),
  ],
  [
    'a canceled bundle',
    notice(Kind.RequestCanceled, bundled),
    BUNDLING,
    opens('RequestBundleSummary', undo),
  ],
  [
    'a returned request without bundles',
    notice(Kind.RequestReturned, bundled),
    WITHOUT,
    opens('RequestDetails', { requestKey: 'r', ...undo }),
  ],
  [
    'a deleted request',
    notice(Kind.RequestApproved, { RequestBundleKey: 'b' }),
    BUNDLING,
    { gone: 'This request no longer exists' },
  ],
  [
    'a swap',
    notice(Kind.SwapPendingApproval, request),
    WITHOUT,
    opens('SwapDetails', { requestKey: 'r', showActionButtons: true }),
  ],
  [
    'a deleted swap',
    notice(Kind.SwapDenied, { RequestKey: '' }),
    WITHOUT,
    { gone: 'This swap no longer exists' },
  ],
  [
    'a shift that was posted',
    notice(Kind.SwapMarketAdded, shift),
    WITHOUT,
    opens('SwapMarketDetails', { swapMarketItemKey: 's', displayRequestStatus: false }),
  ],
  [
    'a shift that was given away',
    notice(Kind.SwapMarketApproved, shift),
    WITHOUT,
    opens('SwapMarketDetails', { displayRequestStatus: true }),
  ],
  [
    'a deleted shift',
    notice(Kind.SwapMarketRemoved),
    WITHOUT,
    { gone: 'This shift no longer exists' },
  ],
  [
    'a deleted message',
    notice(Kind.SchedulerNotifications),
    WITHOUT,
    { gone: 'This notification no longer exists' },
  ],
  [
    'a schedule change',
    notice(Kind.ScheduleChange),
    BUNDLING,
    opens('ScheduleChangesNotificationDetails', {
      notificationCenterItem: notice(Kind.ScheduleChange),
    }),
  ],
  ['one where the company has none', notice(Kind.ScheduleChange), WITHOUT, 'nothing'],
  ['a kind of a newer service', notice(30), BUNDLING, undefined],
])('%s', (_name, item, company, target) => {
  expect(findNoticeTarget(item, company)).toEqual(target);
});

test.each([
  [Kind.StaffSignOffWindowOpen, FeatureKey.SignOffWindowNotification],
  [Kind.AutoClockOut, FeatureKey.TimePunchAutoClockOut],
])('kind %s opens only with feature %s', (kind, feature) => {
  const find = (isOn: (key: FeatureKey) => boolean) =>
    findNoticeTarget(notice(kind), { isBundling: false, isOn });
  expect(find((key) => key === feature)).toHaveProperty('screen');
  expect(find((key) => key !== feature)).toBe('nothing');
});
