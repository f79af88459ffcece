import type { AppThunk } from 'app/foundation/state';
import { wasNoteAdded } from 'app/notes';
import { askAfresh, getOwnAct, type Outcome, outcomeOf } from 'app/session/server';
import { refreshRequests } from '../../api';
import { bundleApi, refusalIn } from '../api';
import type { RequestBundleLogsData } from '../bundleRecords';

/** Stands in the log of the bundle from then on. */
export function addRequestBundleApprovalNote(
  requestBundleKey: string,
  note: string,
): AppThunk<Promise<Outcome>> {
  return async (dispatch, getState) => {
    const { companyKey = '' } = getOwnAct();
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
    const outcome = await outcomeOf(send, { refusalIn, wasDone, once: JSON.stringify(body) });
    dispatch(refreshRequests());
    return outcome;
  };
}

/** Also the entries that can't be shown: each may be a note. */
const notesIn = (log: RequestBundleLogsData | undefined) =>
  (log?.logs ?? []).flatMap((entry) => (entry ? entry.note || [] : [null]));
