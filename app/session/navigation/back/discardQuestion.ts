import { useNavEvents } from 'app/foundation/navEvents';
import { type AlertInstance, DismissibleAlert } from 'app/kit';
import { useEffect, useRef } from 'react';
import { useHeldBack } from './heldBack';
import { useCloseScreen } from './useCloseScreen';

interface DiscardQuestion {
  title: string;
  message: string;
  /** Where what was typed is kept elsewhere than on the screen. */
  onDiscard?: () => void;
  /** Where "Back" leads on. It's called in place of closing the screen, also when there is nothing to ask. */
  leave?: () => void;
  /** It's on its way: there is nothing to throw away, and "Back" waits for the answer. */
  isSending?: boolean;
}

/** Asks before "Back" throws away what was typed. */
export function useDiscardQuestion(
  isNeeded: boolean,
  { title, message, onDiscard, leave, isSending = false }: DiscardQuestion,
): void {
  const closeScreen = useCloseScreen();
  const asked = useRef<AlertInstance>(undefined);
  useEffect(
    function withdrawQuestion() {
      // Once it's on its way, or the screen has closed, there is nothing left to ask.
      return () => asked.current?.close();
    },
    [isSending],
  );
  // A notification may lead elsewhere: there, nobody knows what it is about.
  useNavEvents({ onNavigationDidLeaveFocus: () => asked.current?.close() });

  useHeldBack(isNeeded || isSending || leave !== undefined, function askBeforeClosing() {
    if (isSending) return;
    if (!isNeeded) {
      leave?.();
      return;
    }
    // The browser's own "Back" works behind an open question, too.
    if (asked.current?.isSettled === false) return;
    const buttons = [
      { text: 'Cancel', type: 'cancel' as const },
      {
        text: 'OK',
        onPress() {
          onDiscard?.();
          (leave ?? closeScreen)();
        },
      },
    ];
    // The second tap of a double tap on "Back" would close it again.
    asked.current = DismissibleAlert.alertCompat(title, message, buttons, { cancelable: false });
  });
}
