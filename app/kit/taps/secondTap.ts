import { useEffect } from 'react';
import { createSpell } from '../modals/spell';

const spell = createSpell(350);

export const secondTap = {
  subscribe: spell.subscribe,
  isAwaited: spell.isOn,
  /**
   * Call it when a tap opens or closes something: the second half of a double tap was meant for that
   * too. It must not press what lies behind, nor answer a question that nobody has read yet.
   */
  catch: spell.begin,
};

/** For sheets and dialogs that draw a window of their own. */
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
