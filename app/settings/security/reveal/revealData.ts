import type { AppThunk } from 'app/foundation/state';
import { setHasPhiEnabled } from 'app/session/auth';
import { back, getNavParameters, navigationSelectors } from 'app/session/place';

interface RevealParameters {
  /** What the person was about to open when they met hidden data. */
  afterSuccessCallback: () => void;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}RevealHiddenData`]: RevealParameters;
  }
}

export const revealData =
  (preventBack: boolean): AppThunk =>
  (dispatch, getState) => {
    const route = navigationSelectors.getCurrentNavRoute(getState());
    const { afterSuccessCallback } = getNavParameters<RevealParameters>(route);
    dispatch(setHasPhiEnabled(true));
    if (!preventBack) dispatch(back());
    afterSuccessCallback?.();
  };
