import { tellFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { back } from 'app/session/place';
import { within } from 'app/session/server';
import { hideClockNews, showClockSuccess } from '../clockToasts';
import type { Circumstances, SubmitEnd } from '../newPunch/useOneSubmit';
import { beginClockPress } from '../punching/clockPress';
import { transfer } from '../punching/punches';
import type { NewPunch } from '../state';

/** Tells how it ended, also when the page was left meanwhile. */
export const submitTransfer =
  (punch: NewPunch, { locate }: Circumstances): AppThunk<Promise<SubmitEnd>> =>
  async (dispatch) => {
    const press = dispatch(beginClockPress());
    hideClockNews();
    const position = await locate?.();
    const outcome = await within(press, () => dispatch(transfer(punch, position)));
    if (!outcome) return 'open';
    if (outcome.end === 'done') {
      dispatch(back({ key: press.routeKey }));
      showClockSuccess('Transfer Successful', press);
      return 'closed';
    }
    tellFailure('Transfer Error', outcome);
    return outcome.end === 'unknown' ? 'unsure' : 'open';
  };
