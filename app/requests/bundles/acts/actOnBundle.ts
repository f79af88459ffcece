import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { secondTap } from 'app/kit';
import { getSelectedCompanyKey } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { back, getNavParameters, isSecurityRoute, navigationSelectors } from 'app/session/place';
import { closeDraft, getRequestFormForContext, setRequestForm } from '../../state';
import type { RequestBundleNavParams } from '../bundleParams';
import type { RequestBundlePostArgs } from './bundleCalls';
import { postRequestBundle } from './postRequestBundle';

interface Place extends Pick<RequestBundleNavParams, 'fromRoute'> {
  /** Of the screen on which the act was begun. */
  routeKey: string;
}

/**
 * Does it with all that was entered for it, and leads on. What was entered is forgotten once it is done,
 * and no earlier.
 */
export function actOnBundle(
  args: Omit<RequestBundlePostArgs, 'requestForm'>,
  place: Place,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const { requestBundleKey } = args;
    const requestForm = getRequestFormForContext(getState(), requestBundleKey);
    const companyKey = getSelectedCompanyKey(getState());
    const isDone = await dispatch(postRequestBundle({ ...args, requestForm }));
    if (!isDone) return false;
    dispatch(setRequestForm(requestBundleKey));
    dispatch(closeDraft(requestBundleKey));
    if (getSelectedCompanyKey(getState()) === companyKey) {
      secondTap.catch();
      dispatch(leaveBundle(args, place));
    }
    return true;
  };
}

function leaveBundle(
  { requestBundleKey, requestBundleEvent: event }: RequestBundlePostArgs,
  { fromRoute, routeKey }: Place,
): AppThunk {
  return (dispatch, getState) => {
    const inView = navigationSelectors.getCurrentNavRoute(getState());
    const shown = getNavParameters<RequestBundleNavParams>(inView).requestBundleKey;
    if (shown !== requestBundleKey && !isSecurityRoute(inView?.name)) {
      // Who looks at something else by the time of the answer goes on with that.
      dispatch(back({ key: routeKey }));
      return;
    }
    const isBySender =
      event === RequestBundleEvent.Canceled || event === RequestBundleEvent.Resubmitted;
    const list = isBySender ? 'RequestHistory' : 'RequestActionNeeded';
    dispatch(navigate(fromRoute === 'NotificationCenter' ? 'NotificationCenterHome' : list));
  };
}
