import { createSpell } from 'app/kit';
import { useSyncExternalStore } from 'react';

/**
 * After a punch there is another button under the finger. Whoever goes on tapping because nothing seemed
 * to happen still means the one before: nothing of the bar is pressed until they pause.
 */
const settling = createSpell(1000);

export const steadyHand = {
  await: settling.begin,
  /** For a view that lies over the buttons meanwhile. */
  observeTouch(): boolean {
    settling.begin();
    return false;
  },
};

export const useIsHandSteady = () => !useSyncExternalStore(settling.subscribe, settling.isOn);
