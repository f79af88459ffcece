import type { AppThunk } from 'app/foundation/state';
import { navigationSelectors } from 'app/session/place';
import type { Act } from 'app/session/server';
import { AppState } from 'react-native';
import { tellDone } from './tellDone';

interface End {
  act: Act;
  /** Of the page that shows it. */
  routeKey: string | undefined;
  /** What was done, such as "Note Added". */
  told: string;
}

/** Says that a change is made, unless the person sees it on the page. One that closes with it says nothing: `tellDone`. */
export const tellUnlessSeen =
  ({ act, routeKey, told }: End): AppThunk =>
  (dispatch) => {
    if (!dispatch(isInView(routeKey))) tellDone(told, act);
  };

/** Whether somebody looks at the page. */
export const isInView =
  (routeKey: string | undefined): AppThunk<boolean> =>
  (_dispatch, getState) =>
    navigationSelectors.getCurrentNavRoute(getState())?.key === routeKey &&
    AppState.currentState !== 'background';
