import { secondTap } from 'app/kit';
import { useWhenInFront } from 'app/session/navigation';
import { useLayoutEffect } from 'react';

/** For what comes and goes above others, and moves them: a tap meant for one would reach its neighbour. */
export function useRestWhenMoved(isShown: boolean): void {
  const whenInFront = useWhenInFront();
  useLayoutEffect(
    function letOthersRest() {
      if (!isShown) return undefined;
      const catchTap = () => whenInFront(secondTap.catch);
      catchTap();
      return catchTap;
    },
    [isShown, whenInFront],
  );
}
