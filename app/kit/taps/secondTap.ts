import { useEffect } from 'react';
import { createSpell } from '../modals/spell';
import { DOUBLE_TAP_MS } from './meantTap';

const spell = createSpell(DOUBLE_TAP_MS);

export const secondTap = {
  subscribe: spell.subscribe,
  isAwaited: spell.isOn,
  /**
   * For what covers or moves the page, also by itself: no tap must answer a question that nobody has read
   * yet. Pages, sheets and dialogs call it. What changes on a page needs nothing: `Pressable` sees to it.
   */
  catch: spell.begin,
};

/** For what comes over the page and goes again, such as a dialog with a window of its own. */
export function useSecondTapCatcher(isOpen: boolean): void {
  useEffect(
    function catchTapAfterOpeningAndClosing() {
      if (!isOpen) return undefined;
      secondTap.catch();
      return secondTap.catch;
    },
    [isOpen],
  );
}
