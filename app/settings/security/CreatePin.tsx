import { useThunkDispatch } from 'app/foundation/state';
import { askToSignOut } from 'app/session/entrance';
import { useUncoverOnceDrawn } from 'app/session/lifecycle';
import { navigate, type ScreenContext } from 'app/session/navigation';
import { back, getNavParameters } from 'app/session/place';
import { RootNavigatorOptions } from './BackArrow';
import { PinEntry } from './PinEntry';
import { useBackArrow } from './useBackArrow';

type Params = { backGoesToLogin: boolean };

declare module 'app/session/place' {
  interface RouteParams {
    CreatePin: Params;
  }
}

/** The first PIN, chosen while the person is being let in. */
export function CreatePin({ route }: ScreenContext) {
  const dispatch = useThunkDispatch();
  const { backGoesToLogin } = getNavParameters<Params>(route);
  useUncoverOnceDrawn();
  useBackArrow(() => dispatch(backGoesToLogin ? askToSignOut() : back()));

  return (
    <PinEntry
      onEnteredPin={(pin) => dispatch(navigate('ConfirmPin', { params: { pin } }))}
      subtitle="Enhance your security with a 4-digit PIN"
      testProperty="Create"
      title="Create PIN"
    />
  );
}

CreatePin.navigationOptions = RootNavigatorOptions;
