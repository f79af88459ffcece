import {
  PREFERRED_AUTH_TYPE_STORAGE_KEY,
  retrieveDataInLocalStorage,
} from 'app/foundation/localStorage';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { setIsEnhancedSecurityAuthenticated, updatePreferredAuthType } from 'app/session/auth';
import { onLoginComplete, useUncoverOnceDrawn } from 'app/session/lifecycle';
import { back, getNavParameters, type ScreenContext } from 'app/session/navigation';
import { RootNavigatorOptions } from './BackArrow';
import { PinEntry } from './PinEntry';
import { useBackArrow } from './useBackArrow';
import { useNewPin } from './useNewPin';

export function ConfirmPin({ route }: ScreenContext) {
  const dispatch = useThunkDispatch();
  const { pin = '' } = getNavParameters<{ pin: string }>(route);
  const entry = useNewPin(pin, () => dispatch(enterWithNewPin()));
  useUncoverOnceDrawn();
  useBackArrow(() => dispatch(back()));

  return <PinEntry {...entry} testProperty="Confirm" title="Confirm PIN" />;
}

ConfirmPin.navigationOptions = RootNavigatorOptions;

const enterWithNewPin = (): AppThunk<Promise<void>> => async (dispatch) => {
  // For whoever has chosen their fingerprint this PIN is the way in when it can't be read.
  const preferred = await retrieveDataInLocalStorage(PREFERRED_AUTH_TYPE_STORAGE_KEY);
  if (preferred !== 'FINGERPRINT') await dispatch(updatePreferredAuthType('PIN'));
  dispatch(setIsEnhancedSecurityAuthenticated(true));
  await dispatch(onLoginComplete());
};
