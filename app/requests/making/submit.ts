import { Log } from 'app/foundation/log';
import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk, RootState } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { getRequestFormSubmissionData } from '../forms/formRecords';
import { refreshAfterRequest } from '../refreshAfterRequest';
import {
  getMakeRequestState,
  getRequestFormForContext,
  getSubmitRequestId,
  getSubmittedRequestResult,
  isBypassRequestRulesEnabled,
  isRequestBundlingAndWorkflowsEnabled,
  isSubmitting,
  type MakeRequestState,
  type SplitRequest,
  type SubmitRequestResult,
} from '../state';
import { getSubmittableDays } from './checking/checkedDays';
import {
  AddRequestType,
  buildSubmitRequestData,
  buildValidatedData,
  buildWaitlistData,
} from './submissionBodies';

/** Nothing when another submission was still under way, or when nobody waits for the answer any more. */
type Submission = AppThunk<Promise<Outcome<SubmitRequestResult> | undefined>>;

/** Bundled as the company does it, unless the person has chosen otherwise. */
function getRequestToSend(state: RootState): MakeRequestState {
  const draft = getMakeRequestState(state);
  return {
    ...draft,
    requestForm: getRequestFormForContext(state),
    isBundled: draft.isBundled ?? isRequestBundlingAndWorkflowsEnabled(state),
  };
}

/** The request as it stands in the store. */
export const submitRequest = (): Submission => (dispatch, getState) =>
  dispatch(
    submit('mobileRequest/addRequest', {
      ...buildSubmitRequestData(getRequestToSend(getState())),
      RequestType: AddRequestType.Add,
    }),
  );

/** For days that are full, once the person has agreed to wait. */
export const submitWaitlistRequest = (): Submission => (dispatch, getState) =>
  dispatch(
    submit('request', {
      ...buildWaitlistData(getRequestToSend(getState())),
      RequestType: 'Waitlist',
    }),
  );

/** What can go on of the request that the service has checked. */
export const submitRequestValidationWaitlistData = (): Submission => async (dispatch, getState) => {
  const state = getState();
  const result = getSubmittedRequestResult(state);
  if (!result) return undefined;
  const days = getSubmittableDays(result, isBypassRequestRulesEnabled(state));
  if (!days.length) return { end: 'refused', reason: NO_DAY_LEFT };
  const body = buildValidatedData(getRequestToSend(state), days);
  return dispatch(
    submit('mobileRequest/addRequest', { ...body, RequestType: AddRequestType.Waitlist }),
  );
};

const NO_DAY_LEFT = 'None of these days can be requested.';

/** The parts into which the service has split the request, as it proposed them. */
export const submitAddRequestSplits =
  (Requests: readonly SplitRequest[]): Submission =>
  async (dispatch, getState) => {
    if (!Requests.length) return { end: 'refused', reason: NO_DAY_LEFT };
    const RequestForm = getRequestFormSubmissionData(getRequestFormForContext(getState()));
    return dispatch(submit('request/requestSplits', { Requests, RequestForm }));
  };

function submit(path: string, body: object): Submission {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    if (isSubmitting(getState())) {
      Log.warn("Trying to submit a request but we already have a request in flight. No-op'ing.");
      return undefined;
    }
    const requestId = generateRequestId();
    async function send() {
      const payload = Api._postJson<SubmitRequestResult>(
        path,
        { ...body, CompanyKey },
        { expects: ['Counts'] },
      );
      const { value } = await dispatch({ type: 'SUBMIT_REQUEST', payload, meta: { requestId } });
      return value as SubmitRequestResult;
    }
    const outcome = await outcomeOf(send);
    // Another company, or another person, has taken over meanwhile.
    if (getSubmitRequestId(getState()) !== requestId) return undefined;
    dispatch(refreshAfterRequest());
    return outcome;
  };
}
