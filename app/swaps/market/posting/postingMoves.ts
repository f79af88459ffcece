import { tellDone, tellFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { setScheduleNeedsRefresh } from 'app/schedule/state';
import { pop } from 'app/session/navigation';
import { back } from 'app/session/place';
import { beginAct, within } from 'app/session/server';
import { endSwap } from '../../endings';
import { findOpenSteps } from '../../openSteps';
import { type Posting, submitSwapMarketItems } from './submitSwapMarketItems';

/** Where the person comes from. */
export interface PostingOrigin {
  /** A stack. "Swap" follows its name, as in "HomeSwap", where the person chose among all ways to swap. */
  fromRoute: string;
  /** Of the assignment's own screen, where it began there. */
  backFromKey?: string;
  /** They chose how to post it on a page of its own. */
  swapTypeSelectEnabled?: boolean;
}

type PostingForm = PostingOrigin & { routeKey: string };

/** From anywhere else the person goes on to Home. */
const STACKS_TO_STAY_IN = ['Schedule', 'Swap'];

/** Posts the assignment and leads on, or tells why not. True once it's posted. */
export function sendPosting(
  posting: Posting,
  { fromRoute, routeKey }: PostingForm,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const act = beginAct();
    const outcome = await within(act, () => dispatch(submitSwapMarketItems(posting)));
    if (outcome.end !== 'done') {
      tellFailure('Error', outcome);
      return false;
    }
    tellDone('Shift Posted', act);
    const staysThere = STACKS_TO_STAY_IN.includes(fromRoute);
    const others = findOpenSteps(getState(), [posting.scheduleEntry]);
    dispatch(endSwap(staysThere ? 'assignmentChanged' : 'shiftPosted', routeKey, others));
    return true;
  };
}

export function cancelPosting({
  fromRoute,
  backFromKey: key,
  swapTypeSelectEnabled,
  routeKey,
}: PostingForm): AppThunk<Promise<void>> {
  return async (dispatch) => {
    switch (fromRoute) {
      case 'Schedule':
        dispatch(setScheduleNeedsRefresh());
        dispatch(back({ key }));
        return;
      case 'Swap':
        // They may have come from a cart that still holds another swap.
        dispatch(endSwap('postingDiscarded', routeKey));
        return;
      default:
        await dispatch(pop(swapTypeSelectEnabled ? 2 : 1));
    }
  };
}
