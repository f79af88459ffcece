import { tellDone, tellFailure, tellUntilRead } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { navigationSelectors } from 'app/session/place';
import { beginAct, withItsNames, within } from 'app/session/server';
import { endSwap } from '../endings';
import { findOpenSteps } from '../openSteps';
import type { HalfErrors } from './splitWizard';
import { type SplitShift, SplitShiftActionType, submitSplitShift } from './submitSplitShift';

const NOT_SPLIT = 'Shift Not Split';

/** Leads on once the shift is split. Otherwise it was told why not, or the answer says it of either half. */
export function sendSplitShift(split: SplitShift, routeKey: string): AppThunk<Promise<HalfErrors>> {
  return async (dispatch, getState) => {
    const act = beginAct();
    const outcome = await within(act, () => dispatch(submitSplitShift(split)));
    if (outcome.end !== 'done') {
      tellFailure(NOT_SPLIT, outcome);
      return {};
    }
    const { IsValid = true, FirstShiftError, SecondShiftError } = outcome.answer ?? {};
    if (IsValid) {
      const halves = [split.first, split.second];
      const isSwapped = halves.some(({ actionType }) => actionType === SplitShiftActionType.Swap);
      tellDone('Shift Split', act);
      const others = findOpenSteps(getState(), [split.scheduleEntry]);
      dispatch(endSwap(isSwapped ? 'halfSwapped' : 'assignmentChanged', routeKey, others));
      return {};
    }

    const errors = [FirstShiftError, SecondShiftError].filter(Boolean);
    const inView = navigationSelectors.getCurrentNavRoute(getState());
    if (errors.length === 0 || inView?.key !== routeKey) {
      const reasons = errors.join('\n') || 'Choose another time, or other staff.';
      tellUntilRead(NOT_SPLIT, withItsNames(act, reasons));
    }
    return { first: FirstShiftError, second: SecondShiftError };
  };
}
