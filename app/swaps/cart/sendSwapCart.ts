import { tellFailure, tellUntilRead } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DismissibleAlert } from 'app/kit';
import { askForReview } from '../askForReview';
import { endSwap } from '../endings';
import { getSwapCartState } from '../state';
import { submitSwapCartItems } from './submitSwapCartItems';
import { tellRefusal } from './tellRefusal';

const NOT_SUBMITTED = 'Swaps Not Submitted';

/** Leads on once all swaps are sent. `routeKey` is that of the cart. */
export function sendSwapCart(routeKey: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { entries } = getSwapCartState(getState());
    const isGivingAway = entries.some(({ twoWayScheduleEntry }) => !twoWayScheduleEntry);
    let outcome = await dispatch(submitSwapCartItems());

    // The question may outlast the cart that it was asked for.
    const needsAdmin = () =>
      getSwapCartState(getState()).submitResponse?.ErrorCode === 'AggregateWarning';
    const isEscalated = outcome?.end === 'done' && needsAdmin();
    if (isEscalated) {
      if ((await askForEscalation()) !== 'ok' || !needsAdmin()) return;
      outcome = await dispatch(submitSwapCartItems(true));
    }

    if (!outcome) return;
    if (outcome.end !== 'done') tellFailure(NOT_SUBMITTED, outcome);
    else if (!outcome.answer?.IsValid)
      dispatch(tellRefusal(NOT_SUBMITTED, outcome.answer, { routeKey }));
    else {
      await dispatch(endSwap('cartSent', { routeKey }));
      const answer = await tellSuccess();
      if (answer !== 'closed' && isGivingAway && !isEscalated) dispatch(askForReview);
    }
  };
}

const askForEscalation = () =>
  DismissibleAlert.ask(
    undefined,
    'One or more swaps will require admin approval. Would you still like to submit?',
    { okLabel: 'Submit', cancelLabel: 'Cancel' },
  );

const tellSuccess = () =>
  tellUntilRead(
    'Swapping Cart Submitted!',
    '',
    { okLabel: 'Close', showCancel: false },
    ColorScheme.Success,
  );
