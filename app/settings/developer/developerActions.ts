import { eventEmitter, IDLE_TIMEOUT_EVENT } from 'app/foundation/appEvents';
import { Log } from 'app/foundation/log';
import { profilingDataCollector } from 'app/foundation/profiling';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import {
  fetchMessageThreads,
  mergeMessageThreads,
  sortedMessageThreads,
} from 'app/messaging/state';
import { throwNativeException } from 'app/platform/errors/nativeException';
import { tryRequestReview } from 'app/review';
import { setHasPhiEnabled } from 'app/session/auth';
import { getMessagingBadgeCount, updateMessagingBadge } from 'app/session/badges';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { handleDeepLink } from 'app/session/lifecycle';
import { pushNotificationRoutes } from 'app/session/links';
import { navigate } from 'app/session/navigation';
import { updatePreferredAuthType } from 'app/session/security';
import { setProfilerData, toggleUpdatePrompts } from 'app/session/updates';
import { TEST_REJECTIONS } from './rejections';

export interface DeveloperAction {
  title: string;
  run: AppThunk<unknown>;
  /** Offered while all of these switches are on. */
  switches?: FeatureKey[];
}

export const REVIEW_SWITCHES = [
  FeatureKey.MobileInAppReviewRequests,
  FeatureKey.MobileInAppReviewSwaps,
];

const showSkeleton = (name: string, componentName: string): DeveloperAction => ({
  title: `Display ${name} Skeleton UI`,
  run: (dispatch) => dispatch(navigate('ShowCalendarSkeletonUi', { params: { componentName } })),
  switches: [FeatureKey.ScheduleLoadingSkeleton],
});

export const BEFORE_ERRORS: DeveloperAction[] = [
  showSkeleton('Real Time Schedule Entry', 'RealTimeScheduleEntrySkeleton'),
  showSkeleton('Calendar', 'CalendarSkeleton'),
  showSkeleton('Schedule Entry', 'ScheduleEntrySkeleton'),
  showSkeleton('Available Shift', 'AvailableShiftSkeleton'),
  { title: 'Force Idle Timeout', run: () => eventEmitter.emit(IDLE_TIMEOUT_EVENT) },
  {
    title: 'Reset Auth Pref',
    run: (dispatch) => dispatch(updatePreferredAuthType('UNDECIDED')),
  },
  {
    title: 'Throw an Error (event)',
    run() {
      throw new Error('This is a test crash');
    },
  },
];

export const AFTER_ERRORS: DeveloperAction[] = [
  ...TEST_REJECTIONS.map(([title, makeReason]) => ({
    title,
    run: () => void Promise.reject(makeReason()),
  })),
  { title: 'Throw Native Error', run: () => throwNativeException('This is a native exception') },
  {
    title: 'Increment Messaging Badge Count',
    run: (dispatch, getState) =>
      dispatch(updateMessagingBadge({ count: getMessagingBadgeCount(getState()) + 1 })),
  },
  {
    title: 'Reset Messaging Badge Count',
    run: (dispatch) => dispatch(updateMessagingBadge({ count: 0 })),
  },
  { title: 'Deep Link to Message Thread', run: followLinkToThread },
  { title: 'Toggle Update Prompts', run: (dispatch) => dispatch(toggleUpdatePrompts()) },
  { title: 'Try App Review Request', run: tryAppStoreReview, switches: REVIEW_SWITCHES },
  {
    title: 'Expire Access Token',
    run: (dispatch) => dispatch({ type: 'REFRESH_TOKENS', payload: { accessToken: 'invalid' } }),
  },
  {
    title: 'Expire Refresh Token',
    run: (dispatch) => dispatch({ type: 'SET_REFRESH_TOKEN', payload: 'INVALID' }),
  },
  {
    title: 'Set PHI Enabled to false',
    run: (dispatch) => dispatch(setHasPhiEnabled(false)),
  },
  {
    title: 'Dump Profiler Data',
    run(dispatch) {
      const reports = profilingDataCollector.reportAll();
      Log.info('Profiler data', undefined, reports);
      dispatch(setProfilerData(reports));
      profilingDataCollector.clearTimers();
    },
  },
];

async function followLinkToThread(...[dispatch, getState]: Parameters<AppThunk>) {
  const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(getState());
  const threads = await fetchMessageThreads({ companyKey, phiEnabled: false });
  const [first] = sortedMessageThreads(mergeMessageThreads({}, threads));
  if (!first) {
    Log.warn('No message threads to deep link to', { logToBugsnag: false });
    return;
  }
  const { messageThreadKey } = first;
  Log.info(`Dev deep linking to message thread: ${messageThreadKey}`);
  const link = pushNotificationRoutes.NEW_MESSAGE?.({ companyKey, messageThreadKey });
  if (link) await dispatch(handleDeepLink(link));
}

async function tryAppStoreReview(...[dispatch]: Parameters<AppThunk>) {
  const hasRun = await dispatch(tryRequestReview());
  DismissibleAlert.alert('Prompt Result', hasRun ? 'Success' : 'Failed', { showCancel: false });
}
