import { hideFailure, showFailure } from 'app/answers';
import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { askAfresh, getOwnAct, type Outcome, outcomeOf, within } from 'app/session/server';
import { showDecided } from '../../api';
import type { ListedRequest } from '../../lists/listedRequest';
import { refreshAfterRequest } from '../../refreshAfterRequest';
import { changeDraft, getDraft } from '../../state';
import { bundleApi, refusalIn } from '../api';
import { addRequestBundleApprovalNote } from './addRequestBundleApprovalNote';
import { type BundleCall, findBundleCall, type RequestBundlePostArgs } from './bundleCalls';

/**
 * True once it is done. Everything else is told here. One act at a time: another that is begun meanwhile
 * isn't sent.
 */
export function postRequestBundle(args: RequestBundlePostArgs): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const act = getOwnAct();
    const { requestBundleKey, requestBundleEvent } = args;
    const call = findBundleCall(args);
    if (!call || getDraft(getState(), requestBundleKey).isSending) return false;

    hideFailure(call.failure);
    dispatch(changeDraft(requestBundleKey, { isSending: true }));
    try {
      const isResubmitted = requestBundleEvent === RequestBundleEvent.Resubmitted;
      if (isResubmitted && !(await dispatch(addNoteFirst(args)))) return false;
      const outcome = await within(act, () => dispatch(send(call, args)));
      if (outcome.end !== 'done') {
        showFailure(call.failure, outcome);
        return false;
      }
    } finally {
      dispatch(changeDraft(requestBundleKey, { isSending: false }));
    }
    return true;
  };
}

/** The call that sends a bundle again takes no note. Without its note the bundle doesn't move on. */
function addNoteFirst({
  requestBundleKey,
  note = '',
}: RequestBundlePostArgs): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const { addedNotes } = getDraft(getState(), requestBundleKey);
    if (!note.trim() || note === addedNotes) return true;
    const outcome = await dispatch(addRequestBundleApprovalNote(requestBundleKey, note));
    if (outcome.end !== 'done') {
      showFailure('Request Note Not Added', outcome);
      return false;
    }
    dispatch(changeDraft(requestBundleKey, { addedNotes: note }));
    return true;
  };
}

function send(
  { endpoint, getBody, status, isDone }: BundleCall,
  args: RequestBundlePostArgs,
): AppThunk<Promise<Outcome>> {
  return async (dispatch) => {
    const { companyKey = '' } = getOwnAct();
    const { requestBundleKey } = args;
    const sent = { ...args, companyKey };

    async function wasDone() {
      const bundle = await dispatch(
        askAfresh(bundleApi.endpoints.requestGetRequestBundleDetails, {
          companyKey,
          requestBundleKey,
        }),
      );
      return isDone?.(bundle, sent) ?? false;
    }

    const change = () =>
      dispatch(bundleApi.endpoints[endpoint].initiate(getBody(sent), { track: false })).unwrap();
    // Two tries for the same may have another note, or tell others.
    const named = getBody({ ...sent, note: undefined, isApproveAndNotify: undefined });
    const outcome = await outcomeOf(change, {
      refusalIn,
      wasDone: isDone && wasDone,
      ends: `${endpoint} ${JSON.stringify(named)}`,
    });
    const isOnList = endpoint === 'requestPendingRejectRequest';
    if (outcome.end === 'done' && !isOnList) {
      const isIt = (row: ListedRequest) => row.RequestBundleKey === requestBundleKey;
      dispatch(showDecided(companyKey, isIt, status));
    }
    dispatch(refreshAfterRequest());
    return outcome;
  };
}
