import { ColorScheme, DozaraToast, type DozaraToastOptions } from 'app/kit';
import { SelfSchedulingAssignmentActionType } from '../state';

const SELF_SCHEDULING_CLAIM_SUCCESS_TITLE = 'Assignment Confirmed';
const SELF_SCHEDULING_REMOVAL_SUCCESS_TITLE = 'Assignment Removed';
const SELF_SCHEDULING_CLAIM_FAILED_TITLE = 'Assignment Unavailable';
const SELF_SCHEDULING_REMOVAL_FAILED_TITLE = 'Removal Unsuccessful';
const SELF_SCHEDULING_FEEDBACK_DURATION = 2000;

const { Claim, Remove } = SelfSchedulingAssignmentActionType;

const DONE = {
  [Claim]: { title: SELF_SCHEDULING_CLAIM_SUCCESS_TITLE, colorScheme: ColorScheme.Success },
  [Remove]: { title: SELF_SCHEDULING_REMOVAL_SUCCESS_TITLE, colorScheme: ColorScheme.Muted },
};

const FAILED = {
  [Claim]: SELF_SCHEDULING_CLAIM_FAILED_TITLE,
  [Remove]: SELF_SCHEDULING_REMOVAL_FAILED_TITLE,
};

type Feedback = [
  action: SelfSchedulingAssignmentActionType,
  status?: number,
  callerText?: string | null,
  /** The service refuses with "200 OK", and says why. */
  serverText?: string | null,
];

export function getPropsToPresent(
  ...[action, status, callerText, serverText]: Feedback
): Pick<DozaraToastOptions, 'title' | 'colorScheme' | 'duration'> {
  const duration = SELF_SCHEDULING_FEEDBACK_DURATION;
  const reason = status === 200 ? (serverText ?? callerText) : (callerText ?? FAILED[action]);
  return reason === undefined || reason === null
    ? { ...DONE[action], duration }
    : { title: reason, colorScheme: ColorScheme.Danger, duration };
}

/** Says what became of a claim, or of what was given back. Returns the message's id. */
export const presentSelfSchedulingFeedback = (
  feedback: Feedback,
  /** Of the day and its company, if the person has another one in view. */
  describe?: () => string | undefined,
): string =>
  DozaraToast.show({ ...getPropsToPresent(...feedback), description: describe?.(), describe });
