import { useNavEvents } from 'app/foundation/navEvents';
import { useEffect, useId, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { toastStore } from './toastStore';

/** The `onLayout` of a bar at the end of a page: no message lies over it while the page is in front. */
export function useBarBelowToasts() {
  const name = useId();
  const height = useRef(0);
  const isInFront = useRef(true);
  const keep = (room: number) => toastStore.keepAboveBar(room, name);
  useEffect(() => () => toastStore.keepAboveBar(0, name), [name]);
  useNavEvents({
    onNavigationDidFocus() {
      isInFront.current = true;
      keep(height.current);
    },
    onNavigationDidLeaveFocus() {
      isInFront.current = false;
      keep(0);
    },
  });
  return function followHeight({ nativeEvent }: LayoutChangeEvent) {
    height.current = nativeEvent.layout.height;
    if (isInFront.current) keep(height.current);
  };
}
