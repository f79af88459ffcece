import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { resetMakeRequestState } from '../state';

/** Throws the request in the making away, unless the person thinks better of it. */
export function askToDiscard(title: string, leave: () => void): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const answer = await DismissibleAlert.ask(
      title,
      'Are you sure you wish to discard this request?',
      { okLabel: 'OK', cancelLabel: 'Cancel', cancelable: false },
    );
    if (answer !== 'ok') return;
    leave();
    dispatch(resetMakeRequestState());
  };
}
