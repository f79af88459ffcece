import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { RouteKey } from 'app/foundation/navEvents';
import { useContext, useEffect, useEffectEvent } from 'react';
import { useHeldSwipe } from './heldSwipe';

/** What screens do instead of closing, by the keys of their routes. */
const holders = new Map<string, () => void>();

/** True: the screen has taken the way back for itself. */
export function isBackHeld(routeKey: string): boolean {
  const goBack = holders.get(routeKey);
  goBack?.();
  return goBack !== undefined;
}

/**
 * Takes "Back" for the screen itself, from the header, the phone and the browser alike: for a step within
 * it, or for a question. Only `back()` is held: a sign-out never is, nor `back({ key })`, with which a
 * screen closes once its work is done.
 */
export function useHeldBack(isHeld: boolean, onBack: () => void): void {
  const routeKey = useContext(RouteKey);
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const goBack = useEffectEvent(onBack);

  useHeldSwipe(isHeld, routeKey, navigation);
  useEffect(
    function holdBack() {
      if (!isHeld) return undefined;
      holders.set(routeKey, () => goBack());
      return () => void holders.delete(routeKey);
    },
    [isHeld, routeKey],
  );
}
