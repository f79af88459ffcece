import { eventEmitter, PROOF_MISSING_EVENT } from 'app/foundation/appEvents';
import { RouteKey } from 'app/foundation/navEvents';
import { type AppThunk, type RootState, useThunkDispatch } from 'app/foundation/state';
import { closePhoneSheets } from 'app/platform/screen/phoneSheets';
import {
  getIsAuthorizingOIDC,
  getIsShowingBlockScreen,
  setBlockScreenState,
} from 'app/session/auth';
import { isPhiBlockedByAuth } from 'app/session/navItems';
import { isSecurityRoute, navigationSelectors } from 'app/session/place';
import { useContext, useEffect } from 'react';
import { AppState, Keyboard } from 'react-native';
import { exclusiveLock } from './exclusiveLock';
import { isProofMissing } from './passSecurity';

/** The security screens that are drawn, by the keys of their routes. */
const standingScreens = new Set<string>();

export const cover = (): AppThunk => (dispatch, getState) => {
  if (getIsShowingBlockScreen(getState())) return;
  // On iOS it would come back above the cover, and go on typing into what lies behind.
  Keyboard.dismiss();
  dispatch(setBlockScreenState(true));
};

/**
 * The only way to see the app again. Whoever asks too early is heard later: each of these conditions
 * asks again once it is met.
 */
export const uncover = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const mustStay = isAppOutOfView() || exclusiveLock.isLocked() || isSecurityScreenMissing(state);
  if (mustStay || !getIsShowingBlockScreen(state)) return;
  if (isProofMissing(state)) eventEmitter.emit(PROOF_MISSING_EVENT);
  else dispatch(setBlockScreenState(false));
};

/** What an iPhone itself shows lies over all of the app: its cover, and the screen that asks for the PIN. */
export const closeSheets = (): AppThunk => (_dispatch, getState) => {
  const state = getState();
  // A sign-in in the browser is a proof in the making, and shows nothing of the app.
  if (getIsAuthorizingOIDC(state)) return;
  // Where patient data is hidden in place, nobody is asked for a PIN, but the file of a patient may lie there.
  if (isProofMissing(state) || isPhiBlockedByAuth(state)) closePhoneSheets();
};

function isAppOutOfView(): boolean {
  return AppState.currentState === 'background' || AppState.currentState === 'inactive';
}

/** The store is on the security screen already, but the eye would still see what lies behind it. */
function isSecurityScreenMissing(state: RootState): boolean {
  const screen = navigationSelectors.getCurrentNavRoute(state);
  return screen !== undefined && isSecurityRoute(screen.name) && !standingScreens.has(screen.key);
}

/** For every security screen: the cover goes once it stands. */
export function useUncoverOnceDrawn(): void {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);

  useEffect(
    function standInFront() {
      // The phone itself puts the screen into place a moment after React has drawn it.
      const frame = requestAnimationFrame(() => {
        standingScreens.add(routeKey);
        dispatch(uncover());
      });
      return () => {
        cancelAnimationFrame(frame);
        standingScreens.delete(routeKey);
      };
    },
    [routeKey, dispatch],
  );
}
