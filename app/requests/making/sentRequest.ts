import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk, RootState } from 'app/foundation/state';
import { nameEntryOf } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate, type RouteName } from 'app/session/navigation';
import type { RouteParams } from 'app/session/place';
import { type Act, getOwnAct } from 'app/session/server';
import {
  getMakeRequestState,
  getRequestFormForContext,
  getSubmitRequestId,
  isRequestBundlingAndWorkflowsEnabled,
  type MakeRequestState,
  type SubmitRequestResult,
  takeUpRequest,
} from '../state';
import { entryOfDraft } from './entryOfDraft';

/** The request as it was when somebody pressed "Submit". Whatever follows is about this one. */
export interface SentRequest {
  id: number;
  act: Act;
  /** Bundled as the company does it, unless the person has chosen otherwise. */
  draft: MakeRequestState;
}

/** `part`: only these of its days are sent, and what becomes of them isn't told of the others. */
export const takeRequest =
  (part?: readonly string[]): AppThunk<SentRequest> =>
  (_dispatch, getState) => {
    const state = getState();
    const draft = getMakeRequestState(state);
    const act = getOwnAct();
    const entry = part && entryOfDraft(draft, part);
    return {
      id: generateRequestId(),
      act: entry
        ? { ...act, recordName: nameEntryOf(entry, getSelectedCompanyOrThrow(state)) }
        : act,
      draft: {
        ...draft,
        requestForm: getRequestFormForContext(state),
        isBundled: draft.isBundled ?? isRequestBundlingAndWorkflowsEnabled(state),
      },
    };
  };

/** No more once the person has opened another company, or has thrown it away. */
export const isInTheMaking = (state: RootState, { id }: SentRequest) =>
  getSubmitRequestId(state) === id;

export interface RequestPage {
  name: RouteName;
  params?: RouteParams['RequestValidation'];
}

/** Shows the request as it was sent, and what the service has found about it, on one of its pages. */
export function openSentRequest(
  sent: SentRequest,
  { name, params }: RequestPage,
  result?: SubmitRequestResult,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isInTheMaking(getState(), sent)) {
      dispatch(takeUpRequest(sent.draft));
      const meta = { requestId: sent.id };
      await dispatch({ type: 'SUBMIT_REQUEST', payload: Promise.resolve(result), meta });
    }
    await dispatch(navigate(name, { params }));
  };
}
