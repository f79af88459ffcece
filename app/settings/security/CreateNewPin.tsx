import { useThunkDispatch } from 'app/foundation/state';
import { navigate, type ScreenContext } from 'app/session/navigation';
import { back, getNavParameters } from 'app/session/place';
import { RootNavigatorOptions } from './BackArrow';
import { PinEntry } from './PinEntry';
import { useBackArrow } from './useBackArrow';

/** Opened only straight after a full sign-in, or the sensor that a first PIN replaces. */
export function CreateNewPin({ route }: ScreenContext) {
  const dispatch = useThunkDispatch();
  useBackArrow(() => dispatch(back()));

  return (
    <PinEntry
      onEnteredPin={(pin) =>
        dispatch(navigate('ConfirmNewPin', { params: { ...getNavParameters(route), pin } }))
      }
      title="Enter your new PIN"
    />
  );
}

CreateNewPin.navigationOptions = RootNavigatorOptions;
