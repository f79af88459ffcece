import { leadOn } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import type { ClockPress } from '../state';

/** At once, and waits for their answer. All others are told, and answer when they like. */
export const askWhoIsThere =
  (
    press: ClockPress,
    told: string,
    button: string,
    ask: AppThunk<Promise<unknown>>,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    let asked: Promise<unknown> | undefined;
    const to: AppThunk = () => {
      asked = dispatch(ask);
    };
    dispatch(leadOn({ act: press, routeKey: press.routeKey, told, button, to }));
    await asked;
  };
