import { useEffect, useState, useSyncExternalStore } from 'react';
import { createSpell } from './spell';

/** Its length is for windows that close together with their screen, and tell nobody. */
const leaving = createSpell(1000);

/**
 * iOS drops a window that opens while another one is still leaving: the picker that a choice in a sheet
 * leads to would never appear. So it waits until the sheet is gone.
 */
export function useWindowTurn(isOpen: boolean) {
  const isAnotherLeaving = useSyncExternalStore(leaving.subscribe, leaving.isOn);
  const [hasTurn, setHasTurn] = useState(false);
  const visible = isOpen && hasTurn;

  useEffect(
    function tellOthersWhenLeaving() {
      return visible ? leaving.begin : undefined;
    },
    [visible],
  );
  // A window that closes in the same drawing has told it by now: clean-ups come before all effects.
  useEffect(
    function takeTurn() {
      if (!isOpen) setHasTurn(false);
      else if (!leaving.isOn()) setHasTurn(true);
    },
    [isOpen, isAnotherLeaving],
  );
  return { visible, onDismiss: leaving.end };
}
