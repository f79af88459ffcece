import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type HostInstance } from 'react-native';

/** By then a window or dialog has come or gone: nobody can be led to what isn't in view. */
const SETTLED_MS = 350;

let covers = 0;
let opener: HostInstance | undefined;

/** `Pressable` tells every press: one on a page may open something. */
export function rememberOpener(pressed: HostInstance | number): void {
  if (covers === 0 && typeof pressed !== 'number') opener = pressed;
}

/** Another page is in view. */
export function forgetOpener(): void {
  opener = undefined;
}

/**
 * Phones leave a screen reader where it was when something opens, and lose it when that closes. So whatever lies over
 * the page leads it back to what was pressed there.
 */
export function useWayBack(isOpen: boolean): void {
  useEffect(
    function leadBackOnceClosed() {
      if (!isOpen) return undefined;
      covers += 1;
      return () => {
        covers -= 1;
        setTimeout(() => covers === 0 && lead(opener), SETTLED_MS);
      };
    },
    [isOpen],
  );
}

/** For where something begins that has come over the page: there a screen reader is led. */
export function useFirstStop(isOpen: boolean) {
  const stop = useRef<HostInstance>(null);
  useEffect(
    function leadHere() {
      if (!isOpen) return undefined;
      const timer = setTimeout(() => lead(stop.current), SETTLED_MS);
      return () => clearTimeout(timer);
    },
    [isOpen],
  );
  return stop;
}

function lead(stop: HostInstance | null | undefined) {
  if (stop) AccessibilityInfo.sendAccessibilityEvent(stop, 'focus');
}
