import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api } from 'app/session/server';

export const markNotificationCenterItemRead =
  (NotificationCenterItemKey: number | string): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    return dispatch({
      type: 'MARK_NOTIFICATION_CENTER_ITEM_READ',
      payload: Api._postJson('notification/read', { CompanyKey, NotificationCenterItemKey }),
    });
  };
