import { leadOn } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { back } from 'app/session/place';
import type { ClockPress } from '../state';

/** The next page takes the place of the one that is done: there is nothing to come back to. */
export const replacePage =
  (
    press: ClockPress,
    told: string,
    button: string,
    openNext: AppThunk<Promise<unknown>>,
  ): AppThunk =>
  (dispatch) => {
    const close = back({ key: press.routeKey });
    const to: AppThunk = () => {
      dispatch(close);
      dispatch(openNext);
    };
    dispatch(leadOn({ act: press, routeKey: press.routeKey, told, button, to }));
    // Also that of who went elsewhere meanwhile.
    dispatch(close);
  };
