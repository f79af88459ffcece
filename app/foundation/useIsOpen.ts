import { type RefObject, useEffect, useRef } from 'react';

/** For an answer that comes late: whether the screen that asked is still there. */
export function useIsOpen(): RefObject<boolean> {
  const isOpen = useRef(false);
  useEffect(function followOpening() {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return isOpen;
}
