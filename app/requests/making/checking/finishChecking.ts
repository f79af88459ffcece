import type { AppThunk } from 'app/foundation/state';
import {
  getSubmittedRequestResult,
  isBypassRequestRulesEnabled,
  type SplitRequest,
  type SubmitRequestResult,
} from '../../state';
import { type RequestPage, takeRequest } from '../sentRequest';
import { finishRequest, leadOnWithRequest, tellRequestNotSubmitted } from '../submissionEnds';
import { submitAddRequestSplits, submitRequestValidationWaitlistData } from '../submit';
import { getNextStep, SubmissionStep } from '../submitGuidedRequest';
import { countLostDays, describeCounts, getSubmittableDays } from './checkedDays';

/** What can go on is sent: of a split request its parts, else the days that aren't blocked. */
export function proceed(splitRequests?: readonly SplitRequest[]): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isBypassing = !splitRequests && isBypassRequestRulesEnabled(getState());
    const checked = getSubmittedRequestResult(getState());
    const days = splitRequests?.map((part) => part.StartDate) ?? listDaysOf(checked, isBypassing);
    const sent = dispatch(takeRequest(days));
    const submission = splitRequests
      ? submitAddRequestSplits(sent, splitRequests)
      : submitRequestValidationWaitlistData(sent);
    const outcome = await dispatch(submission);
    if (!outcome) return;
    if (outcome.end !== 'done') {
      dispatch(tellRequestNotSubmitted(sent, outcome));
      return;
    }
    const { answer: result } = outcome;
    if (!result || isBypassing) {
      dispatch(finishRequest(sent));
      return;
    }
    const lost = splitRequests ? result.Counts.Conflict : countLostDays(result, checked);
    if (!lost) {
      dispatch(finishRequest(sent));
    } else if (splitRequests || result.Counts.Submitted <= lost) {
      // Nothing was taken: one part in conflict holds up the others. The page shows why.
      dispatch(leadOnWithRequest(sent, { page: validationOf(splitRequests), result }));
    } else {
      // Somebody was faster. The rest was taken.
      dispatch(finishRequest(sent, describeCounts(result.Counts, isBypassing)));
    }
  };
}

const listDaysOf = (checked: SubmitRequestResult | undefined, isBypassing: boolean) =>
  checked ? getSubmittableDays(checked, isBypassing).map((day) => day.Date) : [];

const validationOf = (submitSplitRequestData?: readonly SplitRequest[]): RequestPage => ({
  name: 'RequestValidation',
  params: { submitSplitRequestData },
});

/** The person agrees that other shifts are split. `leave` closes the page that shows how. */
export function confirmSplit(
  splitRequests: readonly SplitRequest[],
  leave: () => void,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const sent = dispatch(takeRequest());
    const outcome = await dispatch(submitAddRequestSplits(sent, splitRequests));
    if (!outcome) return;
    if (outcome.end !== 'done') {
      dispatch(tellRequestNotSubmitted(sent, outcome));
    } else if (outcome.answer && getNextStep(outcome.answer) === SubmissionStep.Validate) {
      // The way back leads to the request: what that page had to show is out of date.
      leave();
      const page = validationOf(splitRequests);
      dispatch(leadOnWithRequest(sent, { page, result: outcome.answer }));
    } else {
      dispatch(finishRequest(sent));
    }
  };
}
