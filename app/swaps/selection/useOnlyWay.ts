import { useThunkDispatch } from 'app/foundation/state';
import { push, useWhenInFront } from 'app/session/navigation';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { SwapOptions, SwappedEntry } from '../state';
import { nextSwapStep } from './nextSwapStep';

/** Goes on by itself where there is nothing to choose: once, and only for somebody who still waits. */
export function useOnlyWay(options: SwapOptions | undefined, scheduleEntry: SwappedEntry): void {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const isDecided = useRef(false);

  const goOn = useEffectEvent((answered: SwapOptions) => {
    const step = nextSwapStep(answered);
    if (isDecided.current || step === 'SwapSelectType') return;
    whenInFront(() => dispatch(push(step, { params: { scheduleEntry } })));
  });
  useEffect(
    function takeOnlyWay() {
      if (!options) return;
      goOn(options);
      isDecided.current = true;
    },
    [options],
  );
}
