import { FeatureKey, NotificationCenterItemType as Kind } from 'app/foundation/sharedTypes';
import { RequestDetailsAction } from 'app/requests/state';
import { type Destination, destination } from 'app/session/navigation';
import type { NoticePageName } from '../pages/noticePage';
import type { NotificationCenterItem } from '../types';

/** What the company has. */
interface Circumstances {
  isBundling: boolean;
  isOn: (feature: FeatureKey) => boolean;
}

type NoticeTarget =
  | Destination
  /** What it is about was deleted. */
  | { gone: string }
  /** The company doesn't have the feature. */
  | 'nothing';

type FindTarget = (item: NotificationCenterItem, company: Circumstances) => NoticeTarget;

const request: FindTarget = (item, { isBundling }) => {
  const { NotificationCenterItemType: kind, RequestKey: requestKey } = item;
  if (!requestKey) return { gone: 'This request no longer exists' };
  const requestBundleKey = isBundling && item.RequestBundleKey;
  const isWaiting =
    kind === Kind.RequestPendingApproval || (requestBundleKey && kind === Kind.RequestReturned);
  const showActions = isWaiting ? RequestDetailsAction.Pending : RequestDetailsAction.Undo;
  if (requestBundleKey) {
    return destination('NotificationCenterRequestBundleSummary', {
      requestBundleKey,
      showActions,
      showCredit: false,
      fromRoute: 'NotificationCenter',
    });
  }
  return destination('NotificationCenterRequestDetails', {
    requestKey,
    returnedRequestNote: item.ReturnedRequestNote,
    showActions,
    notificationCenterItemType: kind,
  });
};

const swap: FindTarget = ({ RequestKey: requestKey, NotificationCenterItemType: kind }) =>
  requestKey
    ? destination('NotificationCenterSwapDetails', {
        requestKey,
        showActionButtons: true,
        notificationCenterItemType: kind,
      })
    : { gone: 'This swap no longer exists' };

const postedShift =
  (displayRequestStatus: boolean): FindTarget =>
  ({ SwapMarketItemKey: swapMarketItemKey }) =>
    swapMarketItemKey
      ? destination('NotificationCenterSwapMarketDetails', {
          swapMarketItemKey,
          fromRoute: 'HISTORY',
          displayRequestStatus,
        })
      : { gone: 'This shift no longer exists' };

type PageOfNotice =
  | NoticePageName
  | 'NotificationCenterDailyAssignmentNotificationDetails'
  | 'NotificationCenterSchedulerNotificationDetails';

/** A page that shows the notice itself. */
const page =
  (
    screen: PageOfNotice,
    { feature, ...params }: { feature?: FeatureKey; showActionButtons?: boolean } = {},
  ): FindTarget =>
  (item, { isOn }) =>
    feature !== undefined && !isOn(feature)
      ? 'nothing'
      : destination(screen, {
          notificationCenterItem: item,
          notificationCenterItemType: item.NotificationCenterItemType,
          ...params,
        });

const fromScheduler: FindTarget = (item, company) =>
  item.ScheduleNotificationMessageKey
    ? page('NotificationCenterSchedulerNotificationDetails', { showActionButtons: true })(
        item,
        company,
      )
    : { gone: 'This notification no longer exists' };

const signOff = page('SignOffWindowNotification', {
  feature: FeatureKey.SignOffWindowNotification,
});
const selfScheduling = page('SelfSchedulingNotification');

/** Which screen a notice opens, whether its row, a link or a message of the phone was pressed. */
const targets: Record<Kind, FindTarget> = {
  [Kind.RequestApproved]: request,
  [Kind.RequestDenied]: request,
  [Kind.RequestPendingApproval]: request,
  [Kind.RequestReturned]: request,
  [Kind.RequestCanceled]: request,
  [Kind.RequestSubmissionRanges]: page(
    'NotificationCenterRequestSubmissionRangesNotificationDetails',
    { showActionButtons: false },
  ),
  [Kind.SwapApproved]: swap,
  [Kind.SwapDenied]: swap,
  [Kind.SwapPendingApproval]: swap,
  [Kind.SwapMarketApproved]: postedShift(true),
  [Kind.SwapMarketDenied]: postedShift(true),
  [Kind.SwapMarketPendingApproval]: postedShift(true),
  [Kind.SwapMarketRemoved]: postedShift(true),
  [Kind.SwapMarketAdded]: postedShift(false),
  [Kind.AssignmentsAndChanges]: page('NotificationCenterDailyAssignmentNotificationDetails', {
    showActionButtons: true,
  }),
  [Kind.SchedulerNotifications]: fromScheduler,
  [Kind.ScheduleChange]: page('NotificationCenterScheduleChangesNotificationDetails', {
    feature: FeatureKey.ScheduleChangeNotifications,
  }),
  [Kind.StaffSignOffWindowOpen]: signOff,
  [Kind.StaffSignOffWindowClose]: signOff,
  [Kind.SupervisorSignOffWindowOpen]: signOff,
  [Kind.SupervisorSignOffWindowClose]: signOff,
  [Kind.SelfSchedulingOpened]: selfScheduling,
  [Kind.SelfSchedulingClosed]: selfScheduling,
  [Kind.AutoClockOut]: page('AutoClockOutNotification', {
    feature: FeatureKey.TimePunchAutoClockOut,
  }),
};

/** Undefined for a kind that a newer service sends. */
export const findNoticeTarget = (
  item: NotificationCenterItem,
  company: Circumstances,
): NoticeTarget | undefined => targets[item.NotificationCenterItemType]?.(item, company);
