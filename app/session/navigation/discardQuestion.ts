import { RouteKey } from 'app/foundation/navEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { type AlertInstance, DismissibleAlert } from 'app/kit';
import { useContext } from 'react';
import { useHeldBack } from './heldBack';
import { back } from './state/slice';

let asked: AlertInstance | undefined;

interface DiscardQuestion {
  title: string;
  message: string;
}

/** Asks before "Back" throws away what was typed. */
export function useDiscardQuestion(isNeeded: boolean, { title, message }: DiscardQuestion): void {
  const routeKey = useContext(RouteKey);
  const dispatch = useThunkDispatch();

  useHeldBack(isNeeded, function askBeforeClosing() {
    // The browser's own "Back" works behind an open question, too.
    if (asked?.isSettled === false) return;
    const buttons = [
      { text: 'Cancel', type: 'cancel' as const },
      { text: 'OK', onPress: () => dispatch(back({ key: routeKey })) },
    ];
    // The second tap of a double tap on "Back" would close it again.
    asked = DismissibleAlert.alertCompat(title, message, buttons, { cancelable: false });
  });
}
