import { useRef } from 'react';

export const PRESS_WINDOW_MS = 1000;

/**
 * Lets a press act only when the last one, acted on or dropped, lies at least `windowMs` back.
 * A dropped press restarts the window, so that nervous tapping never acts twice.
 */
export function usePressWindow<Arguments extends unknown[]>(
  onPress: ((...args: Arguments) => void) | undefined,
  windowMs = PRESS_WINDOW_MS,
): (...args: Arguments) => void {
  const lastPressAt = useRef(Number.NEGATIVE_INFINITY);
  return (...args) => {
    const now = performance.now();
    const isInsideWindow = now - lastPressAt.current < windowMs;
    lastPressAt.current = now;
    if (!isInsideWindow) onPress?.(...args);
  };
}
