import { useEffect } from 'react';
import { createSpell } from './spell';

const spell = createSpell(350);

export const secondTap = {
  subscribe: spell.subscribe,
  isAwaited: spell.isOn,
  /**
   * Call it when a tap closes something: the second half of a double tap was meant for that too, and
   * must not press what lies behind.
   */
  catch: spell.begin,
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
