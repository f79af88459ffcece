import { type AppThunk, type RootState, useThunkDispatch } from 'app/foundation/state';
import {
  getMobileAuthorizationType,
  getUserAuthInfo,
  ServerAuthType,
  setIsEnhancedSecurityAuthenticated,
} from 'app/session/auth';
import { onLoginComplete, useUncoverOnceDrawn } from 'app/session/lifecycle';
import type { ScreenContext } from 'app/session/navigation';
import { back, getNavParameters } from 'app/session/place';
import { updatePreferredAuthType } from 'app/session/security';
import { RootNavigatorOptions } from './BackArrow';
import { PinEntry } from './PinEntry';
import { useBackArrow } from './useBackArrow';
import { useNewPin } from './useNewPin';

type Params = { pin: string };

declare module 'app/session/place' {
  interface RouteParams {
    ConfirmPin: Params;
  }
}

export function ConfirmPin({ route }: ScreenContext) {
  const dispatch = useThunkDispatch();
  const { pin = '' } = getNavParameters<Params>(route);
  const entry = useNewPin(pin, (isStillProof) => dispatch(enterWithNewPin(isStillProof)));
  useUncoverOnceDrawn();
  useBackArrow(() => dispatch(back()));

  return <PinEntry {...entry} testProperty="Confirm" title="Confirm PIN" />;
}

ConfirmPin.navigationOptions = RootNavigatorOptions;

const enterWithNewPin =
  (isStillProof: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isStillProof) {
      dispatch(setIsEnhancedSecurityAuthenticated(true));
      // For whoever has chosen their fingerprint this PIN is the way in when it can't be read.
      if (!hasChosenSensor(getState())) await dispatch(updatePreferredAuthType('PIN'));
    }
    await dispatch(onLoginComplete());
  };

/** Just now on this phone, or some time ago: the phone's own note may be of somebody before them. */
function hasChosenSensor(state: RootState): boolean {
  return (
    getUserAuthInfo(state)?.preferredAuthType === 'FINGERPRINT' ||
    getMobileAuthorizationType(state) === ServerAuthType.FINGERPRINT
  );
}
