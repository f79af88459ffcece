import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DismissibleAlert, DozaraToast } from 'app/kit';
import { navigate } from 'app/session/navigation';
import type { Outcome } from 'app/session/server';

/** Of a submission that was refused, or whose answer was lost: then the history knows more. */
export function tellNotSubmitted({ end, reason }: Exclude<Outcome, { end: 'done' }>): AppThunk {
  return async (dispatch) => {
    const isUnknown = end === 'unknown';
    const title = isUnknown ? 'Request May Have Been Submitted' : 'Request Not Submitted';
    const buttons = { okLabel: 'See History', cancelLabel: 'Close' };
    const answer = await DismissibleAlert.ask(
      title,
      reason,
      isUnknown ? buttons : { showCancel: false },
    );
    if (isUnknown && answer === 'ok') dispatch(navigate('RequestHistory'));
    // The phone was put down before anybody read it. This waits until it is taken up again.
    if (answer === 'closed') {
      DozaraToast.show({ title, description: reason, colorScheme: ColorScheme.Danger });
    }
  };
}
