import { tellUntilRead } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import type { Outcome } from 'app/session/server';

/** Of a submission that was refused, or whose answer was lost: then the history knows more. */
export function tellNotSubmitted({ end, reason }: Exclude<Outcome, { end: 'done' }>): AppThunk {
  return async (dispatch) => {
    if (end === 'refused') {
      tellUntilRead('Request Not Submitted', reason);
      return;
    }
    const answer = await tellUntilRead('Request May Have Been Submitted', reason, {
      okLabel: 'See History',
      cancelLabel: 'Close',
    });
    if (answer === 'ok') dispatch(navigate('RequestHistory'));
  };
}
