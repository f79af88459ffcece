import { type RefObject, useEffect } from 'react';
import type { HostInstance } from 'react-native';

/** Browsers end a swipe of the mouse with a click on whatever lies under it. */
export function useNoClickAfterSwipe(
  view: RefObject<HostInstance | null>,
  wasSwiped: RefObject<boolean>,
): void {
  useEffect(
    function catchClicks() {
      const element = view.current as unknown as HTMLElement | null;
      const noteNextTouch = () => {
        wasSwiped.current = false;
      };
      const catchClick = (event: MouseEvent) => {
        if (wasSwiped.current) event.stopPropagation();
        wasSwiped.current = false;
      };
      element?.addEventListener('pointerdown', noteNextTouch, true);
      element?.addEventListener('click', catchClick, true);
      return () => {
        element?.removeEventListener('pointerdown', noteNextTouch, true);
        element?.removeEventListener('click', catchClick, true);
      };
    },
    [view, wasSwiped],
  );
}
