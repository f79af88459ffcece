import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { fetchBadgeCounts, markNotificationCenterItemRead } from 'app/session/badges';
import { getNavItemsInfo, getRouteNamesToShow } from 'app/session/navItems';
import { navigate, type RouteName } from 'app/session/navigation';
import { type AppLink, UniversalLinkType } from './linkTable';

const NOT_OFFERED =
  'This link leads to a part of the app that you don’t have in this company. Your administrator can tell you more.';

/** In the company that is selected by now. Each screen loads the record whose key it gets. */
export const openTarget =
  ({ type, recordKey }: AppLink): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    switch (type) {
      case UniversalLinkType.Requests:
      case UniversalLinkType.RequestsPendingApproval:
        return dispatch(open('Request'));
      case UniversalLinkType.Swaps:
        return dispatch(open('Swap'));
      case UniversalLinkType.SwapsPendingApproval:
        return dispatch(open('Swap', navigate('SwapActionNeeded')));
      case UniversalLinkType.Messages:
        return dispatch(
          open(
            'NotificationCenter',
            navigate('NotificationCenterMessages', { params: { messageThreadKey: recordKey } }),
          ),
        );
      case UniversalLinkType.NotificationCenterItems:
        return dispatch(
          open(
            'NotificationCenter',
            navigate('NotificationCenterNotifications', {
              params: { notificationCenterItemKey: recordKey },
            }),
          ),
        );
      case UniversalLinkType.TimeClock:
        if (recordKey) dispatch(countAsRead(recordKey)).catch(warn);
        return dispatch(openTimeClock());
      case UniversalLinkType.Time:
        return dispatch(openTimeClock());
      case UniversalLinkType.Dashboard:
        return undefined;
    }
  };

const countAsRead =
  (noticeKey: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(markNotificationCenterItemRead(noticeKey));
    await dispatch(fetchBadgeCounts());
  };

/** The drawer's item, and a screen in it. */
const open =
  (item: RouteName, openScreen?: ReturnType<typeof navigate>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const offered = getRouteNamesToShow(getState());
    // The main screen says that the company didn't answer, and offers another try.
    if (!offered) return;
    if (!offered.includes(item)) {
      DismissibleAlert.alertCompat(null, NOT_OFFERED);
      return;
    }
    await dispatch(navigate(item));
    if (openScreen) await dispatch(openScreen);
  };

const openTimeClock = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const info = getNavItemsInfo(getState());
  if (!info) return;
  await dispatch(navigate('Home'));
  if (info.IsTimeClockEnabled) {
    await dispatch(navigate('TimeClockHome'));
    return;
  }
  userHasNoAccessToTimeTab();
};

/** Says so, in place of opening the tab. */
export function userHasNoAccessToTimeTab(): void {
  DismissibleAlert.alertCompat(
    'Invalid Permissions',
    'You do not have permission to access the Time Tab. Please contact your administrator for further details.',
  );
}

function warn(error: unknown): void {
  Log.warn(error, { logTag: 'Links' });
}
