import { type AlertInstance, DismissibleAlert } from 'app/kit';
import { useHeldBack } from './heldBack';
import { useCloseScreen } from './useCloseScreen';

let asked: AlertInstance | undefined;

interface DiscardQuestion {
  title: string;
  message: string;
}

/** Asks before "Back" throws away what was typed. */
export function useDiscardQuestion(isNeeded: boolean, { title, message }: DiscardQuestion): void {
  const closeScreen = useCloseScreen();

  useHeldBack(isNeeded, function askBeforeClosing() {
    // The browser's own "Back" works behind an open question, too.
    if (asked?.isSettled === false) return;
    const buttons = [
      { text: 'Cancel', type: 'cancel' as const },
      { text: 'OK', onPress: closeScreen },
    ];
    // The second tap of a double tap on "Back" would close it again.
    asked = DismissibleAlert.alertCompat(title, message, buttons, { cancelable: false });
  });
}
