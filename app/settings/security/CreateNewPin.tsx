import { useThunkDispatch } from 'app/foundation/state';
import { back, navigate } from 'app/session/navigation';
import { RootNavigatorOptions } from './BackArrow';
import { PinEntry } from './PinEntry';
import { useBackArrow } from './useBackArrow';

/** Opened only straight after a full sign-in: the old PIN isn't asked for. */
export function CreateNewPin() {
  const dispatch = useThunkDispatch();
  useBackArrow(() => dispatch(back()));

  return (
    <PinEntry
      onEnteredPin={(pin) => dispatch(navigate('ConfirmNewPin', { params: { pin } }))}
      title="Enter your new PIN"
    />
  );
}

CreateNewPin.navigationOptions = RootNavigatorOptions;
