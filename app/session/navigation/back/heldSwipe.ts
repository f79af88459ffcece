import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

/** How many want no swipe from the edge to close a page, by the key of its route. */
const holders = new Map<string, number>();

export const isSwipeHeld = (routeKey: string) => holders.has(routeKey);

/** Whoever never wants it says `gestureEnabled: false` among the screen's options, which hold beside this. */
export function useHeldSwipe(
  isHeld: boolean,
  routeKey: string,
  navigation: NavigationProp<ParamListBase> | undefined,
): void {
  useLayoutEffect(
    function holdSwipe() {
      if (!isHeld) return undefined;
      function change(by: 1 | -1) {
        const count = (holders.get(routeKey) ?? 0) + by;
        if (count) holders.set(routeKey, count);
        else holders.delete(routeKey);
        // The navigator asks for the options again.
        navigation?.setOptions({});
      }
      change(1);
      return () => change(-1);
    },
    [isHeld, navigation, routeKey],
  );
}
