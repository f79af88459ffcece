import { useEffect } from 'react';

const CATCH_MS = 350;

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

function change(next: typeof timer) {
  clearTimeout(timer);
  timer = next;
  for (const listener of [...listeners]) listener();
}

export const secondTap = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  isAwaited: () => timer !== undefined,
  /**
   * Call it when a tap closes something: the second half of a double tap was meant for that too, and
   * must not press what lies behind.
   */
  catch() {
    change(setTimeout(() => change(undefined), CATCH_MS));
  },
};

/** For sheets and dialogs that draw a window of their own: it takes no more taps once it is closing. */
export function useSecondTapCatcher(isOpen: boolean): void {
  useEffect(
    function catchTapAfterClosing() {
      return isOpen ? secondTap.catch : undefined;
    },
    [isOpen],
  );
}
