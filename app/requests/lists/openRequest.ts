import type { AppThunk } from 'app/foundation/state';
import { isRouteName, navigate } from 'app/session/navigation';
import { isRequestBundlingAndWorkflowsEnabled, type RequestDetailsAction } from '../state';
import type { ListedRequest } from './listedRequest';

/** Requests that were sent together are decided together, on a screen of their own. */
export const openRequest =
  (
    { RequestKey: requestKey, RequestBundleKey: requestBundleKey }: ListedRequest,
    showActions: RequestDetailsAction,
    origin: { isFromActionNeeded?: boolean } = {},
  ): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const params = { showActions, showCredit: false };
    if (!requestBundleKey || !isRequestBundlingAndWorkflowsEnabled(getState())) {
      return dispatch(navigate('RequestSummary', { params: { ...params, requestKey } }));
    }
    // Until that screen is there, the request can only be looked at.
    return isRouteName('RequestBundleSummary')
      ? dispatch(
          navigate('RequestBundleSummary', { params: { ...params, ...origin, requestBundleKey } }),
        )
      : dispatch(navigate('RequestDetails', { params: { ...params, requestKey } }));
  };
