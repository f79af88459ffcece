import { tellUntilRead } from 'app/answers';
import { formatCompanyDate } from 'app/foundation/dates';
import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Keyboard } from 'react-native';
import { askForReview } from '../../askForReview';
import {
  getMakeRequestState,
  getTaskDateRange,
  isRequestBundlingAndWorkflowsEnabled,
  type MakeRequestState,
  resetMakeRequestState,
} from '../../state';
import { askToDiscard } from '../askToDiscard';
import { submitWaitlistRequest } from '../submit';
import { finishRequest, SubmissionStep, submitGuidedRequest } from '../submitGuidedRequest';
import { tellNotSubmitted } from '../tellNotSubmitted';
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
    const outcome = await dispatch(submitGuidedRequest());
    if (!outcome) return;
    if (outcome.end !== 'done') dispatch(tellNotSubmitted(outcome));
    else if (outcome.answer === SubmissionStep.AskForWaitlist) dispatch(askForWaitlist(draft));
    else if (outcome.answer === SubmissionStep.Finish) dispatch(askForReviewOfRange(draft));
  };
}

/** The only day is full: nothing is sent unless the person wants to wait. */
function askForWaitlist(draft: MakeRequestState): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const task = draft.requestTask?.Task.Name || '<Unknown>';
    const company = getSelectedCompanyOrThrow(getState());
    const day = formatCompanyDate(getTaskDateRange(draft).startDate, company);
    const answer = await tellUntilRead(
      'Waitlist Confirmation',
      `${task} is full on ${day}.\n\nWould you like to join the waitlist?`,
      { cancelable: false },
    );
    if (answer !== 'ok') return;

    const outcome = await dispatch(submitWaitlistRequest());
    if (!outcome) return;
    if (outcome.end !== 'done') {
      dispatch(tellNotSubmitted(outcome));
      return;
    }
    dispatch(finishRequest());
    dispatch(askForReviewOfRange(draft));
  };
}

function askForReviewOfRange({ requestingType }: MakeRequestState): AppThunk {
  return (dispatch) => {
    const isRange = requestingType === RequestConfigurationTaskDateSelectionType.RangeOfDates;
    if (isRange) dispatch(askForReview);
  };
}

/** Cancel was pressed. Whatever was chosen isn't thrown away without a question. */
export function cancelRequest(leave: () => void): AppThunk {
  return (dispatch, getState) => {
    const { requestStaff, requestTask, calendarState } = getMakeRequestState(getState());
    const isBegun = requestStaff || requestTask || calendarState.startDate;
    if (isBegun) {
      dispatch(askToDiscard(NOT_SUBMITTED, leave));
      return;
    }
    leave();
    dispatch(resetMakeRequestState());
  };
}
