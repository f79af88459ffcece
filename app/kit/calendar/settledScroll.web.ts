import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** Browsers have no momentum events: they say when a scroller has come to rest. */
export function useSettledScroll(
  scroller: RefObject<ScrollViewInstance | null>,
  onSettle: (offset: number) => void,
): object {
  const report = useEffectEvent(onSettle);

  useEffect(
    function listenForScrollEnd() {
      const element = scroller.current?.getScrollableNode() as HTMLElement | undefined;
      const tell = () => element && report(element.scrollLeft);
      element?.addEventListener('scrollend', tell);
      return () => element?.removeEventListener('scrollend', tell);
    },
    [scroller],
  );

  return {};
}
