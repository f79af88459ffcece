import type { AppThunk } from 'app/foundation/state';
import { wasNoteAdded } from 'app/notes';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { askAfresh, type Outcome, outcomeOf } from 'app/session/server';
import { refreshRequests } from '../../api';
import { bundleApi, refusalIn } from '../api';
import type { RequestBundleLogsData } from '../bundleRecords';

/** Stands in the log of the bundle from then on. */
export function addRequestBundleApprovalNote(
  requestBundleKey: string,
  note: string,
): AppThunk<Promise<Outcome>> {
  return async (dispatch, getState) => {
    const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(getState());
    const { requestAddRequestBundleApprovalNote, requestGetRequestBundleLogs } =
      bundleApi.endpoints;
    const bundle = { companyKey, requestBundleKey };
    // The type of the store knows no tags.
    const before = requestGetRequestBundleLogs.select(bundle)(getState() as never).data;

    async function wasDone() {
      const now = await dispatch(askAfresh(requestGetRequestBundleLogs, bundle));
      return wasNoteAdded(note, notesIn(before), notesIn(now));
    }

    const body = { ...bundle, note };
    const send = () =>
      dispatch(requestAddRequestBundleApprovalNote.initiate(body, { track: false })).unwrap();
    const outcome = await outcomeOf(send, { refusalIn, wasDone });
    dispatch(refreshRequests());
    return outcome;
  };
}

const notesIn = (log: RequestBundleLogsData | undefined) =>
  (log?.logs ?? []).flatMap((entry) => entry.note || []);
