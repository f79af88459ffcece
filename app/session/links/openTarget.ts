import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { markNotificationCenterItemRead } from 'app/session/badges';
import { getNavItemsInfo } from 'app/session/navItems';
import { navigate } from 'app/session/navigation';
import { type AppLink, UniversalLinkType } from './linkTable';

/** In the company that is selected by now. */
export const openTarget =
  ({ type, recordKey }: AppLink): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    switch (type) {
      case UniversalLinkType.Requests:
      case UniversalLinkType.RequestsPendingApproval:
        return dispatch(navigate('Request'));
      case UniversalLinkType.Swaps:
        return dispatch(navigate('Swap'));
      case UniversalLinkType.SwapsPendingApproval:
        await dispatch(navigate('Swap'));
        return dispatch(navigate('SwapActionNeeded'));
      case UniversalLinkType.Messages:
      case UniversalLinkType.NotificationCenterItems:
        return dispatch(navigate('NotificationCenter'));
      case UniversalLinkType.TimeClock:
        if (recordKey) dispatch(markNotificationCenterItemRead(recordKey)).catch(warn);
        return dispatch(openTimeClock());
      case UniversalLinkType.Time:
        return dispatch(openTimeClock());
      case UniversalLinkType.Dashboard:
        return undefined;
    }
  };

const openTimeClock = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const info = getNavItemsInfo(getState());
  // The main screen says that the company didn't answer, and offers another try.
  if (!info) return;
  await dispatch(navigate('Home'));
  if (info.IsTimeClockEnabled) {
    await dispatch(navigate('TimeClockHome'));
    return;
  }
  DismissibleAlert.alertCompat(
    'Invalid Permissions',
    'You do not have permission to access the Time Tab. Please contact your administrator for further details.',
  );
};

function warn(error: unknown): void {
  Log.warn(error, { logTag: 'Links' });
}
