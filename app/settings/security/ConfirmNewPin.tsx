import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { setIsEnhancedSecurityAuthenticated } from 'app/session/auth';
import { back, getNavParameters, navigate, type ScreenContext } from 'app/session/navigation';
import { RootNavigatorOptions } from './BackArrow';
import { PinEntry } from './PinEntry';
import { useBackArrow } from './useBackArrow';
import { useNewPin } from './useNewPin';

export function ConfirmNewPin({ route }: ScreenContext) {
  const dispatch = useThunkDispatch();
  const { pin = '' } = getNavParameters<{ pin: string }>(route);
  const entry = useNewPin(pin, (isStillProof) => dispatch(returnToSettings(isStillProof)));
  useBackArrow(() => dispatch(back()));

  return <PinEntry {...entry} title="Confirm your new PIN" />;
}

ConfirmNewPin.navigationOptions = RootNavigatorOptions;

const returnToSettings =
  (isStillProof: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (isStillProof) dispatch(setIsEnhancedSecurityAuthenticated(true));
    await dispatch(navigate('BiometricsAndPinSecurity'));
    DozaraToast.show({
      title: 'Success! Your PIN has been updated.',
      colorScheme: ColorScheme.Success,
    });
  };
