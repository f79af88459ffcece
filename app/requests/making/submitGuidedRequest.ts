import { findOnly } from 'app/foundation/records';
import type { AppThunk } from 'app/foundation/state';
import type { Outcome } from 'app/session/server';
import type { SubmitRequestResult } from '../state';
import type { RequestPage, SentRequest } from './sentRequest';
import { finishRequest, leadOnWithRequest } from './submissionEnds';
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
    isNext: ({ Data, missing = 0 }) =>
      findOnly({ items: [...(Data ?? [])], missing })?.IsWaitlist === true,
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
export function submitGuidedRequest(
  sent: SentRequest,
): AppThunk<Promise<Outcome<SubmissionStep> | undefined>> {
  return async (dispatch) => {
    const outcome = await dispatch(submitRequest(sent));
    if (outcome?.end !== 'done') return outcome;

    const { answer: result } = outcome;
    const step = result ? getNextStep(result) : SubmissionStep.Finish;
    const page = PAGES[step];
    if (page) dispatch(leadOnWithRequest(sent, { page, result }));
    if (step === SubmissionStep.Finish) dispatch(finishRequest(sent));
    return { end: 'done', answer: step };
  };
}

const PAGES: { [Step in SubmissionStep]?: RequestPage } = {
  [SubmissionStep.Validate]: { name: 'RequestValidation' },
  [SubmissionStep.ConfirmSplit]: { name: 'ConfirmRequestSplit' },
};
