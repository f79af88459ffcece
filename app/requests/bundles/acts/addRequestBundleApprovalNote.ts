import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { type Outcome, outcomeOf } from 'app/session/server';
import { refreshRequests } from '../../api';
import { bundleApi, refusalIn } from '../api';

/** Stands in the log of the bundle from then on. */
export function addRequestBundleApprovalNote(
  requestBundleKey: string,
  note: string,
): AppThunk<Promise<Outcome>> {
  return async (dispatch, getState) => {
    const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(getState());
    const { requestAddRequestBundleApprovalNote, requestGetRequestBundleLogs } =
      bundleApi.endpoints;

    async function isInLog() {
      const { logs } = await dispatch(
        requestGetRequestBundleLogs.initiate(
          { companyKey, requestBundleKey },
          { subscribe: false, forceRefetch: true },
        ),
      ).unwrap();
      return logs.some((entry) => entry.note?.trim() === note.trim());
    }

    const body = { companyKey, requestBundleKey, note };
    const change = dispatch(
      requestAddRequestBundleApprovalNote.initiate(body, { track: false }),
    ).unwrap();
    const outcome = await outcomeOf(change, { refusalIn, wasDone: isInLog });
    dispatch(refreshRequests());
    return outcome;
  };
}
