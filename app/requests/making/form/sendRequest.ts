import { tellDone } from 'app/answers';
import { formatCompanyDate } from 'app/foundation/dates';
import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DismissibleAlert } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigationSelectors } from 'app/session/place';
import { renewed } from 'app/session/server';
import { Keyboard } from 'react-native';
import { askForReview } from '../../askForReview';
import {
  getMakeRequestState,
  getTaskDateRange,
  isRequestBundlingAndWorkflowsEnabled,
  type MakeRequestState,
} from '../../state';
import { askToDiscard, closeRequest } from '../askToDiscard';
import { type SentRequest, takeRequest } from '../sentRequest';
import {
  finishRequest,
  isAtRequest,
  leadOnWithRequest,
  tellRequestNotSubmitted,
} from '../submissionEnds';
import { submitWaitlistRequest } from '../submit';
import { SubmissionStep, submitGuidedRequest } from '../submitGuidedRequest';
import { validate } from './validate';

const NOT_SUBMITTED = 'Request Not Submitted';

/** Submit was pressed. */
export function sendRequest(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const draft = getMakeRequestState(getState());
    const problem = validate(draft, isRequestBundlingAndWorkflowsEnabled(getState()));
    if (problem) {
      DismissibleAlert.alertCompat(NOT_SUBMITTED, problem);
      return;
    }
    Keyboard.dismiss();
    const sent = dispatch(takeRequest());
    const outcome = await dispatch(submitGuidedRequest(sent));
    if (!outcome) return;
    if (outcome.end !== 'done') dispatch(tellRequestNotSubmitted(sent, outcome));
    else if (outcome.answer === SubmissionStep.AskForWaitlist) {
      dispatch(leadOnWithRequest(sent, { next: askForWaitlist(sent) }));
    } else if (outcome.answer === SubmissionStep.Finish) dispatch(askForReviewOfRange(draft));
  };
}

/**
 * The only day is full: nothing is sent unless the person wants to wait. A link may have led them into another
 * company before they answer: it's still about this request.
 */
function askForWaitlist(sent: SentRequest): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { draft } = sent;
    const task = draft.requestTask?.Task.Name || '<Unknown>';
    const company = getSelectedCompanyOrThrow(getState());
    const day = formatCompanyDate(getTaskDateRange(draft).startDate, company);
    const problem = `${task} is full on ${day}.`;
    const answer = await DismissibleAlert.ask(
      'Waitlist Confirmation',
      `${problem}\n\nWould you like to join the waitlist?`,
      { cancelable: false },
    );
    // The phone was put down, or a link led elsewhere: the question is gone, and nothing was sent.
    if (answer === 'closed') {
      if (isAtRequest(getState(), sent)) {
        tellDone(`${NOT_SUBMITTED}: ${problem}`, sent.act, ColorScheme.Danger);
      } else dispatch(leadOnWithRequest(sent, { next: askForWaitlist(sent) }));
    }
    if (answer !== 'ok') return;

    const agreed = { ...sent, act: renewed(sent.act) };
    const outcome = await dispatch(submitWaitlistRequest(agreed));
    if (!outcome) return;
    if (outcome.end !== 'done') {
      dispatch(tellRequestNotSubmitted(agreed, outcome));
      return;
    }
    dispatch(finishRequest(agreed));
    dispatch(askForReviewOfRange(draft));
  };
}

function askForReviewOfRange({ requestingType }: MakeRequestState): AppThunk {
  return (dispatch, getState) => {
    const isRange = requestingType === RequestConfigurationTaskDateSelectionType.RangeOfDates;
    // Whoever has gone elsewhere is left in peace.
    const isSeen = navigationSelectors.isInView(getState(), 'RequestHistory');
    if (isRange && isSeen) dispatch(askForReview);
  };
}

/** Cancel was pressed. Whatever was chosen isn't thrown away without a question. */
export function cancelRequest(): AppThunk {
  return (dispatch, getState) => {
    const { requestStaff, requestTask, calendarState } = getMakeRequestState(getState());
    const isBegun = requestStaff || requestTask || calendarState.startDate;
    dispatch(isBegun ? askToDiscard(NOT_SUBMITTED) : closeRequest());
  };
}
