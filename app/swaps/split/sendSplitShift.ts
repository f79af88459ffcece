import { tellFailure, tellUntilRead } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { navigationSelectors } from 'app/session/place';
import { endSwap } from '../endings';
import type { HalfErrors } from './splitWizard';
import { type SplitShift, SplitShiftActionType, submitSplitShift } from './submitSplitShift';

const NOT_SPLIT = 'Shift Not Split';

type Screens = Parameters<typeof endSwap>[1];

/** Leads on once the shift is split. Otherwise it was told why not, or the answer says it of either half. */
export function sendSplitShift(split: SplitShift, screens: Screens): AppThunk<Promise<HalfErrors>> {
  return async (dispatch, getState) => {
    const outcome = await dispatch(submitSplitShift(split));
    if (outcome.end !== 'done') {
      tellFailure(NOT_SPLIT, outcome);
      return {};
    }
    const { IsValid = true, FirstShiftError, SecondShiftError } = outcome.answer ?? {};
    if (IsValid) {
      const halves = [split.first, split.second];
      const isSwapped = halves.some(({ actionType }) => actionType === SplitShiftActionType.Swap);
      await dispatch(endSwap(isSwapped ? 'halfSwapped' : 'halvesKeptOrOffered', screens));
      DozaraToast.show({ title: 'Shift Split', colorScheme: ColorScheme.Success });
      return {};
    }

    const errors = [FirstShiftError, SecondShiftError].filter(Boolean);
    const inView = navigationSelectors.getCurrentNavRoute(getState());
    if (errors.length === 0 || inView?.key !== screens.routeKey) {
      tellUntilRead(NOT_SPLIT, errors.join('\n') || 'Choose another time, or other staff.');
    }
    return { first: FirstShiftError, second: SecondShiftError };
  };
}
