import { useNavigation } from '@react-navigation/native';
import { RouteKey } from 'app/foundation/navEvents';
import { useThunkDispatch } from 'app/foundation/state';
import { type AlertInstance, DismissibleAlert } from 'app/kit';
import { useContext, useEffect, useLayoutEffect } from 'react';
import { back } from './state/slice';

/** The questions of the screens that hold something typed, by the keys of their routes. */
const questions = new Map<string, () => AlertInstance>();
let asked: AlertInstance | undefined;

/** True: the screen asks, and closes by itself if it may. */
export function asksBeforeClosing(routeKey: string): boolean {
  const ask = questions.get(routeKey);
  // The browser's own "Back" works behind an open question, too.
  if (ask && asked?.isSettled !== false) asked = ask();
  return ask !== undefined;
}

interface DiscardQuestion {
  title: string;
  message: string;
}

/**
 * Asks before "Back" throws away what was typed. Only `back()` is held up: a sign-out never is, nor
 * `back({ key })`, with which a screen closes once its work is done.
 */
export function useDiscardQuestion(isNeeded: boolean, { title, message }: DiscardQuestion): void {
  const routeKey = useContext(RouteKey);
  const dispatch = useThunkDispatch();
  const navigation = useNavigation();

  useLayoutEffect(
    function holdUpSwipe() {
      navigation.setOptions({ gestureEnabled: !isNeeded });
    },
    [navigation, isNeeded],
  );

  useEffect(
    function askBeforeClosing() {
      if (!isNeeded) return undefined;
      questions.set(routeKey, () => {
        const buttons = [
          { text: 'Cancel', type: 'cancel' as const },
          { text: 'OK', onPress: () => dispatch(back({ key: routeKey })) },
        ];
        // The second tap of a double tap on "Back" would close it again.
        return DismissibleAlert.alertCompat(title, message, buttons, { cancelable: false });
      });
      return () => void questions.delete(routeKey);
    },
    [isNeeded, routeKey, title, message, dispatch],
  );
}
