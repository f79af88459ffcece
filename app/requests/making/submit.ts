import type { ExpectedAnswer } from 'app/foundation/endpointOptions';
import { Log } from 'app/foundation/log';
import { countGaps } from 'app/foundation/records';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { askForHistory } from '../api';
import { getRequestFormSubmissionData } from '../forms/formRecords';
import { refreshAfterRequest } from '../refreshAfterRequest';
import {
  getSubmittedRequestResult,
  isBypassRequestRulesEnabled,
  isSubmitting,
  type SplitRequest,
  type SubmitRequestResult,
} from '../state';
import { getSubmittableDays } from './checking/checkedDays';
import type { SentRequest } from './sentRequest';
import {
  AddRequestType,
  buildSubmitRequestData,
  buildValidatedData,
  buildWaitlistData,
} from './submissionBodies';
import { type Wish, wasRequested } from './wasRequested';

/** Nothing when another submission was still under way. */
type Submission = AppThunk<Promise<Outcome<SubmitRequestResult> | undefined>>;

/** Without what was found, nobody could tell whether all days were taken. */
const FOUND: ExpectedAnswer = ['Counts'];
/** What the person has agreed to is done, also without a word. */
const AGREED: ExpectedAnswer = { nullOr: FOUND };

/** The request as it was put together. */
export function submitRequest(sent: SentRequest): Submission {
  const body = { ...buildSubmitRequestData(sent.draft), RequestType: AddRequestType.Add };
  return submit(sent, 'mobileRequest/addRequest', body, [body], FOUND);
}

/** For days that are full, once the person has agreed to wait. */
export function submitWaitlistRequest(sent: SentRequest): Submission {
  const body = { ...buildWaitlistData(sent.draft), RequestType: 'Waitlist' };
  return submit(sent, 'request', body, [body]);
}

/** What can go on of the request that the service has checked. */
export const submitRequestValidationWaitlistData =
  (sent: SentRequest): Submission =>
  async (dispatch, getState) => {
    const state = getState();
    const result = getSubmittedRequestResult(state);
    if (!result) return undefined;
    const days = getSubmittableDays(result, isBypassRequestRulesEnabled(state));
    if (!days.length) return { end: 'refused', reason: NO_DAY_LEFT };
    const body = { ...buildValidatedData(sent.draft, days), RequestType: AddRequestType.Waitlist };
    return dispatch(submit(sent, 'mobileRequest/addRequest', body, [body]));
  };

const NO_DAY_LEFT = 'None of these days can be requested.';

/** The parts into which the service has split the request, as it proposed them. */
export const submitAddRequestSplits =
  (sent: SentRequest, Requests: readonly SplitRequest[]): Submission =>
  async (dispatch) => {
    if (!Requests.length) return { end: 'refused', reason: NO_DAY_LEFT };
    const RequestForm = getRequestFormSubmissionData(sent.draft.requestForm);
    return dispatch(submit(sent, 'request/requestSplits', { Requests, RequestForm }, Requests));
  };

function readResult(answer: SubmitRequestResult | null): SubmitRequestResult | null {
  if (!answer) return null;
  const [days, entries, parts] = [
    countGaps(answer.Data),
    countGaps(answer.FutureSchedule),
    countGaps(answer.RequestSubmissionData),
  ];
  return {
    ...answer,
    Data: days.items,
    FutureSchedule: entries.items,
    RequestSubmissionData: parts.items,
    ConflictStaffMembers: countGaps(answer.ConflictStaffMembers).items,
    ConflictTasks: countGaps(answer.ConflictTasks).items,
    missing: days.missing + Math.max(entries.missing, parts.missing),
  };
}

/** Whoever sends it once more may have changed the note: it's the same request. */
const nameOf = (
  path: string,
  { requestStaff, requestTask }: SentRequest['draft'],
  wishes: readonly Wish[],
) =>
  JSON.stringify([
    ...[path, requestStaff?.StaffMemberKey, requestTask?.Task.TaskKey],
    ...wishes.map((wish) => [wish.SelectedDates, wish.StartDate, wish.EndDate, wish.StartTime]),
  ]);

function submit(
  { id, act, draft }: SentRequest,
  path: string,
  wanted: object,
  wishes: readonly Wish[],
  expects = AGREED,
): Submission {
  return async (dispatch, getState) => {
    const { companyKey = '' } = act;
    // What is in the making in the next company has nothing to do with it.
    const isInView = getSelectedCompanyKey(getState()) === companyKey;
    if (isInView && isSubmitting(getState())) {
      Log.warn("Trying to submit a request but we already have a request in flight. No-op'ing.");
      return undefined;
    }
    const body = { ...wanted, CompanyKey: companyKey };
    // The person decides about the days that it names.
    const options = { expects, keepsGaps: true };
    const send = () =>
      Api._postJson<SubmitRequestResult>(path, body, options).then(
        readResult,
      ) as Promise<SubmitRequestResult>;
    const wasDone = async () => wasRequested(draft, wishes, await askForHistory(companyKey));
    const ending = outcomeOf(send, { wasDone, once: nameOf(path, draft, wishes) }, act);
    if (isInView) {
      const payload = ending.then((outcome) =>
        outcome.end === 'done' ? outcome.answer : undefined,
      );
      await dispatch({ type: 'SUBMIT_REQUEST', payload, meta: { requestId: id } });
    }
    const outcome = await ending;
    dispatch(refreshAfterRequest());
    return outcome;
  };
}
