import { tellFailure, tellUntilRead } from 'app/answers';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { isRequestBundlingAndWorkflowsEnabled } from 'app/requests/state';
import { markNotificationCenterItemRead } from 'app/session/badges';
import { navigate } from 'app/session/navigation';
import { Api, answerTo } from 'app/session/server';
import { refreshNotices } from '../api';
import type { NotificationCenterItem } from '../types';
import { findNoticeTarget } from './noticeTargets';

/** Asks for the notice as it is now, and opens what it is about, unless the person has gone elsewhere meanwhile. */
export const openNotice =
  (key: number | string, whenInFront: (act: () => void) => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const outcome = await answerTo(
      Api._getJson<NotificationCenterItem>(
        'notification',
        { NotificationCenterItemKey: key },
        { expects: ['NotificationCenterItemType'] },
      ),
    );
    whenInFront(() => {
      if (outcome.end !== 'done') tellFailure('Notification Not Opened', outcome);
      else if (outcome.answer) dispatch(show(outcome.answer));
      else {
        tellUntilRead('Error', 'This notification no longer exists');
        dispatch(refreshNotices());
      }
    });
  };

const show =
  (item: NotificationCenterItem): AppThunk =>
  (dispatch, getState) => {
    dispatch(markNotificationCenterItemRead(item.NotificationCenterItemKey))
      .then(() => dispatch(refreshNotices()))
      .catch(warn);

    const state = getState();
    const target = findNoticeTarget(item, {
      isBundling: isRequestBundlingAndWorkflowsEnabled(state),
      isOn: (feature) => isFeatureEnabled(state, feature),
    });
    if (!target) {
      warn(`No handler yet for NotificationCenterItemType: ${item.NotificationCenterItemType}`);
    } else if (target !== 'nothing') {
      if ('gone' in target) tellUntilRead('Error', target.gone);
      else dispatch(navigate(target.screen, { params: target.params }));
    }
  };

function warn(problem: unknown): void {
  Log.warn(problem, { logTag: 'Notifications' });
}
