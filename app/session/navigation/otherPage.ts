import { DozaraToast, forgetOpener, secondTap, Toast } from 'app/kit';
import { type NavState, navigationSelectors } from 'app/session/place';
import { useEffect, useRef } from 'react';

/**
 * Nobody has read a page that has just come, by a tap or by itself: a tap would press whatever it has in
 * that place, such as another day. Called once the store is there, and again once the page is drawn.
 */
export function catchTapsOnOtherPage(before: NavState, after: NavState): void {
  if (hasOtherPage(before, after)) secondTap.catch();
}

/** What was told on one page doesn't lie on the next, and what was pressed there is out of reach. The lock is no other page: behind it, messages wait. */
export function closeMessagesOfLastPage(before: NavState, after: NavState): void {
  const [left, shown] = [before, after].map((nav) =>
    navigationSelectors.getNavRouteBehindLock({ nav }),
  );
  // A page that is open already may be given another record.
  if (left?.key === shown?.key && left?.params === shown?.params) return;
  forgetOpener();
  DozaraToast.turnPage();
  Toast.turnPage();
}

export function useTapsCaughtOnceDrawn(nav: NavState): void {
  const latest = useRef(nav);
  useEffect(
    function catchSecondTap() {
      catchTapsOnOtherPage(latest.current, nav);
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
