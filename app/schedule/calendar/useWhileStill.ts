import { useEffect, useEffectEvent, useRef } from 'react';

const STILL_MS = 500;

/** Gives what to call while the months move: a finger that swipes comes before whatever can wait. */
export function useWhileStill(act?: () => void): () => void {
  const movedAt = useRef(0);
  const isWanted = act !== undefined;
  const actIfStill = useEffectEvent(() => {
    if (Date.now() - movedAt.current >= STILL_MS) act?.();
  });

  useEffect(
    function waitForStillness() {
      if (!isWanted) return undefined;
      const timer = setInterval(actIfStill, STILL_MS);
      return () => clearInterval(timer);
    },
    [isWanted],
  );

  return () => {
    movedAt.current = Date.now();
  };
}
