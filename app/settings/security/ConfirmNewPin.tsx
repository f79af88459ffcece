import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { setIsEnhancedSecurityAuthenticated } from 'app/session/auth';
import { isAtNewPin } from 'app/session/lifecycle';
import { navigate, type ScreenContext } from 'app/session/navigation';
import { back, getNavParameters } from 'app/session/place';
import { stopUsingSensor } from '../user/switchSensor';
import { RootNavigatorOptions } from './BackArrow';
import { PinEntry } from './PinEntry';
import { useBackArrow } from './useBackArrow';
import { useNewPin } from './useNewPin';

interface Params {
  pin: string;
  /** The person is turning the sensor off, and had no PIN. */
  isInsteadOfSensor: boolean;
}

declare module 'app/session/place' {
  interface RouteParams {
    ConfirmNewPin: Params;
    CreateNewPin: Pick<Params, 'isInsteadOfSensor'>;
  }
}

export function ConfirmNewPin({ route }: ScreenContext) {
  const dispatch = useThunkDispatch();
  const { pin = '', isInsteadOfSensor } = getNavParameters<Params>(route);
  const entry = useNewPin(pin, async (isStillProof) => {
    await dispatch(returnToSettings(isStillProof));
    if (isInsteadOfSensor) await dispatch(stopUsingSensor());
  });
  useBackArrow(() => dispatch(back()));

  return <PinEntry {...entry} title="Confirm your new PIN" />;
}

ConfirmNewPin.navigationOptions = RootNavigatorOptions;

const returnToSettings =
  (isStillProof: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isStillProof) dispatch(setIsEnhancedSecurityAuthenticated(true));
    // Whoever didn't wait for a slow answer is somewhere else by now, and stays there.
    if (isAtNewPin(getState())) await dispatch(navigate('BiometricsAndPinSecurity'));
    DozaraToast.show({
      title: 'Success! Your PIN has been updated.',
      colorScheme: ColorScheme.Success,
    });
  };
