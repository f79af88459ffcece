import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import { isBypassRequestRulesEnabled, type SplitRequest } from '../../state';
import { submitAddRequestSplits, submitRequestValidationWaitlistData } from '../submit';
import { finishRequest, getNextStep, SubmissionStep } from '../submitGuidedRequest';
import { tellNotSubmitted } from '../tellNotSubmitted';
import { describeCounts } from './checkedDays';

/** What can go on is sent: of a split request its parts, else the days that aren't blocked. */
export function proceed(splitRequests?: readonly SplitRequest[]): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const submission = splitRequests
      ? submitAddRequestSplits(splitRequests)
      : submitRequestValidationWaitlistData();
    const outcome = await dispatch(submission);
    if (!outcome) return;
    if (outcome.end !== 'done') {
      dispatch(tellNotSubmitted(outcome));
      return;
    }
    const isBypassing = !splitRequests && isBypassRequestRulesEnabled(getState());
    const counts = outcome.answer?.Counts;
    if (!counts?.Conflict || isBypassing) {
      dispatch(finishRequest());
    } else if (splitRequests || counts.Submitted <= counts.Conflict) {
      // Nothing was taken: one part in conflict holds up the others. The page shows why, also to whoever left it.
      dispatch(openValidation(splitRequests));
    } else {
      // Somebody was faster. The rest was taken.
      dispatch(finishRequest(describeCounts(counts, isBypassing)));
    }
  };
}

const openValidation = (submitSplitRequestData?: readonly SplitRequest[]) =>
  navigate('RequestValidation', { params: { submitSplitRequestData } });

/** The person agrees that other shifts are split. `leave` closes the page that shows how. */
export function confirmSplit(
  splitRequests: readonly SplitRequest[],
  leave: () => void,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const outcome = await dispatch(submitAddRequestSplits(splitRequests));
    if (!outcome) return;
    if (outcome.end !== 'done') {
      dispatch(tellNotSubmitted(outcome));
    } else if (outcome.answer && getNextStep(outcome.answer) === SubmissionStep.Validate) {
      // The way back leads to the request: what that page had to show is out of date.
      leave();
      dispatch(openValidation(splitRequests));
    } else {
      dispatch(finishRequest());
    }
  };
}
