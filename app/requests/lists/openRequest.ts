import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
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
    return requestBundleKey && isRequestBundlingAndWorkflowsEnabled(getState())
      ? dispatch(
          navigate('RequestBundleSummary', {
            params: { ...params, ...origin, requestBundleKey },
          }),
        )
      : dispatch(navigate('RequestSummary', { params: { ...params, requestKey } }));
  };
