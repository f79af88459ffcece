import type { AppThunk } from 'app/foundation/state';
import { navigationSelectors } from 'app/session/place';
import type { Act } from 'app/session/server';
import { AppState } from 'react-native';
import { tellDone } from './tellDone';

interface End {
  act: Act;
  /** Of the page that waits for it. */
  routeKey: string | undefined;
  /** What was done, such as "Swap Approved". */
  told: string;
}

/**
 * Says that a change is made, unless the person is about to see its page lead on: call it before that. True:
 * they see it.
 */
export const tellUnlessSeen =
  ({ act, routeKey, told }: End): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const isInView = navigationSelectors.getCurrentNavRoute(getState())?.key === routeKey;
    if (isInView && AppState.currentState !== 'background') return true;
    tellDone(told, act);
    return false;
  };
