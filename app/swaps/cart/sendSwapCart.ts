import { showFailure, tellFailure, tellUntilRead } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DismissibleAlert } from 'app/kit';
import { getSelectedCompanyKey } from 'app/session/companies';
import {
  type Act,
  beginAct,
  getNamesElsewhere,
  renewed,
  withItsNames,
  within,
} from 'app/session/server';
import { askForReview } from '../askForReview';
import { getSwapCartState, SWAPS_CART } from '../state';
import { endCart } from './endCart';
import { submitSwapCartItems } from './submitSwapCartItems';
import { tellRefusal } from './tellRefusal';

const NOT_SUBMITTED = 'Swaps Not Submitted';

/** Leads on once all swaps are sent. `routeKey` is that of the cart. */
export function sendSwapCart(routeKey: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { entries } = getSwapCartState(getState());
    const isGivingAway = entries.some(({ twoWayScheduleEntry }) => !twoWayScheduleEntry);
    const act = beginAct();
    let outcome = await within(act, () => dispatch(submitSwapCartItems(entries)));

    const isEscalated = outcome?.end === 'done' && outcome.answer?.ErrorCode === 'AggregateWarning';
    if (isEscalated) {
      if ((await askForEscalation(act)) !== 'ok') return;
      // Another company may be open by now, with a cart of its own.
      outcome = await within(renewed(act), () => dispatch(submitSwapCartItems(entries, true)));
    }

    if (!outcome) return;
    if (outcome.end !== 'done') tellFailure(NOT_SUBMITTED, outcome);
    else if (!outcome.answer?.IsValid)
      dispatch(tellRefusal(NOT_SUBMITTED, outcome.answer, { act, routeKey }));
    else {
      if (getSelectedCompanyKey(getState()) === act.companyKey) {
        dispatch(endCart('cartSent', { cartKey: SWAPS_CART, routeKey, entries }));
      }
      const answer = await tellSuccess(act);
      if (answer !== 'closed' && isGivingAway && !isEscalated) dispatch(askForReview);
    }
  };
}

const NEEDS_ADMIN = 'One or more swaps will require admin approval.';

async function askForEscalation(act: Act) {
  const answer = await DismissibleAlert.ask(
    getNamesElsewhere(act).join('\n') || undefined,
    `${NEEDS_ADMIN} Would you still like to submit?`,
    { okLabel: 'Submit', cancelLabel: 'Cancel' },
  );
  if (answer === 'closed') {
    showFailure(NOT_SUBMITTED, { end: 'refused', reason: withItsNames(act, NEEDS_ADMIN) });
  }
  return answer;
}

const tellSuccess = (act: Act) =>
  tellUntilRead(
    'Swapping Cart Submitted!',
    getNamesElsewhere(act).join('\n'),
    { okLabel: 'Close', showCancel: false },
    ColorScheme.Success,
  );
