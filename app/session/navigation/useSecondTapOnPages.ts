import { secondTap } from 'app/kit';
import { useEffect, useRef } from 'react';
import type { NavState } from './state/routes';

/**
 * The second half of a double tap is caught when a page opens or closes: it would press whatever the page
 * that comes into view has in that place, such as another day.
 */
export function useSecondTapOnPages(nav: NavState): void {
  const latest = useRef(nav);
  useEffect(
    function catchSecondTap() {
      if (hasOtherPage(latest.current, nav)) secondTap.catch();
      latest.current = nav;
    },
    [nav],
  );
}

/** Another tab or drawer item is no other page: who changes between them taps quickly, and on purpose. */
function hasOtherPage(before: NavState, after: NavState): boolean {
  const was = before.routes[before.index];
  const is = after.routes[after.index];
  if (was?.key !== is?.key) return after.type === 'stack';
  return was?.state !== undefined && is?.state !== undefined && hasOtherPage(was.state, is.state);
}
