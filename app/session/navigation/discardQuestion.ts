import { type AlertInstance, DismissibleAlert } from 'app/kit';
import { useHeldBack } from './heldBack';
import { useCloseScreen } from './useCloseScreen';

let asked: AlertInstance | undefined;

interface DiscardQuestion {
  title: string;
  message: string;
  /** Where what was typed is kept elsewhere than on the screen. */
  onDiscard?: () => void;
  /** It's on its way: there is nothing to throw away, and "Back" waits for the answer. */
  isSending?: boolean;
}

/** Asks before "Back" throws away what was typed. */
export function useDiscardQuestion(
  isNeeded: boolean,
  { title, message, onDiscard, isSending = false }: DiscardQuestion,
): void {
  const closeScreen = useCloseScreen();

  useHeldBack(isNeeded || isSending, function askBeforeClosing() {
    if (isSending) return;
    // The browser's own "Back" works behind an open question, too.
    if (asked?.isSettled === false) return;
    const buttons = [
      { text: 'Cancel', type: 'cancel' as const },
      {
        text: 'OK',
        onPress() {
          onDiscard?.();
          closeScreen();
        },
      },
    ];
    // The second tap of a double tap on "Back" would close it again.
    asked = DismissibleAlert.alertCompat(title, message, buttons, { cancelable: false });
  });
}
