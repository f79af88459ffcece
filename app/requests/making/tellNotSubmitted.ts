import { goInItsCompany, tellUntilRead } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import type { Act, Outcome } from 'app/session/server';

/**
 * Of a submission that was refused, or whose answer was lost: then the history knows more. `toRequest` is
 * for whoever doesn't look at the request any more.
 */
export function tellNotSubmitted(
  { end, reason }: Exclude<Outcome, { end: 'done' }>,
  act: Act,
  toRequest?: AppThunk<unknown>,
): AppThunk {
  return async (dispatch) => {
    const isRefused = end === 'refused';
    const [title, okLabel, to] = isRefused
      ? ['Request Not Submitted', 'See Request', toRequest]
      : ['Request May Have Been Submitted', 'See History', navigate('RequestHistory')];
    const look = to ? { okLabel, cancelLabel: 'Close' } : undefined;
    const answer = await tellUntilRead(title, reason, look);
    if (to && answer === 'ok') dispatch(goInItsCompany(act, to));
  };
}
