import { secondTap } from 'app/kit';
import type { NavState } from 'app/session/place';
import { useEffect, useRef } from 'react';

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

/**
 * Another tab or drawer item alone is no other page: who changes between them taps quickly, and on purpose.
 * A link may lead to a page within one, though.
 */
function hasOtherPage(before: NavState, after: NavState): boolean {
  const is = after.routes[after.index];
  if (after.type === 'stack' && before.routes[before.index]?.key !== is?.key) return true;
  if (!is?.state) return false;
  const was = before.routes.find(({ key }) => key === is.key);
  return was?.state ? hasOtherPage(was.state, is.state) : isStackOfSeveral(is.state);
}

const isStackOfSeveral = ({ type, index }: NavState) => type === 'stack' && index > 0;
