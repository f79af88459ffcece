import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { navigate, type RouteName } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import type { Outcome } from 'app/session/server';
import { resetMakeRequestState, type SubmitRequestResult } from '../state';
import { submitRequest } from './submit';

/** What the person does next. */
export enum SubmissionStep {
  /** Some of the days are full or blocked: they see which, and decide about the rest. */
  Validate = 'Validate',
  /** Other shifts would be split: they see how. */
  ConfirmSplit = 'ConfirmSplit',
  /** The only day is full: they are asked whether they want to wait. */
  AskForWaitlist = 'AskForWaitlist',
  /** All was sent. */
  Finish = 'Finish',
}

const steps: { step: SubmissionStep; isNext: (result: SubmitRequestResult) => boolean }[] = [
  {
    step: SubmissionStep.Validate,
    isNext: ({ Counts }) => Counts.Waitlist > 0 || Counts.Conflict > 0,
  },
  { step: SubmissionStep.ConfirmSplit, isNext: ({ Counts }) => Counts.Split > 0 },
  {
    step: SubmissionStep.AskForWaitlist,
    isNext: ({ Data }) => Data?.length === 1 && Data[0]?.IsWaitlist === true,
  },
];

/** The first that holds. */
export function getNextStep(result: SubmitRequestResult): SubmissionStep {
  return steps.find(({ isNext }) => isNext(result))?.step ?? SubmissionStep.Finish;
}

/**
 * Sends the request and leads on. The caller tells of an end that isn't "done", and asks about the
 * waitlist where that is the next step. Nothing when another submission was still under way.
 */
export function submitGuidedRequest(): AppThunk<Promise<Outcome<SubmissionStep> | undefined>> {
  return async (dispatch) => {
    const outcome = await dispatch(submitRequest());
    if (outcome?.end !== 'done') return outcome;

    const step = outcome.answer ? getNextStep(outcome.answer) : SubmissionStep.Finish;
    if (step === SubmissionStep.Validate) dispatch(navigate('RequestValidation'));
    if (step === SubmissionStep.ConfirmSplit) dispatch(navigate('ConfirmRequestSplit'));
    if (step === SubmissionStep.Finish) dispatch(finishRequest());
    return { end: 'done', answer: step };
  };
}

/**
 * The request was taken: the person sees it in their history, and the next one begins empty. What went
 * wrong with some of its days is told in place of the success.
 */
export function finishRequest(problem?: string): AppThunk {
  return (dispatch, getState) => {
    DozaraToast.show({
      title: problem ?? 'Request Submission Successful',
      colorScheme: problem ? ColorScheme.Warning : ColorScheme.Success,
    });
    const inView = navigationSelectors.getSelectedDrawerRouteName(getState());
    dispatch(navigate('RequestHistory'));
    // Who looks at something else by the time of the answer goes on with that.
    if (inView !== 'Request') dispatch(navigate(inView as RouteName));
    dispatch(resetMakeRequestState());
  };
}
