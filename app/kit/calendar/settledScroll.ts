import type { RefObject } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

/** Tells where a scroller has come to rest after a swipe. */
export function useSettledScroll(
  _scroller: RefObject<ScrollViewInstance | null>,
  onSettle: (offset: number) => void,
) {
  const report = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    onSettle(nativeEvent.contentOffset.x);
  return { onMomentumScrollEnd: report };
}
