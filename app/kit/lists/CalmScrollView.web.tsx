import { type ComponentProps, useCallback, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

type ScrollHandler = NonNullable<ScrollViewProps['onScroll']>;

/**
 * Tells its list only every other frame that it has moved, so that two rows are drawn at once and not one after the
 * other. Where it ends up it always tells.
 */
export function CalmScrollView({
  onScroll,
  ...props
}: ScrollViewProps & { ref?: ComponentProps<typeof ScrollView>['ref'] }) {
  const told = useRef({ at: 0, offset: 0 });
  const tellCalmly: ScrollHandler = useCallback(
    (event) => {
      const at = performance.now();
      const offset = event.nativeEvent.contentOffset.y;
      const isSoonEnough = Math.abs(offset - told.current.offset) < FAR;
      if (isSoonEnough && at - told.current.at < ONE_FRAME_MS) return;
      told.current = { at, offset };
      onScroll?.(event);
    },
    [onScroll],
  );
  return <ScrollView {...props} onScroll={tellCalmly} scrollEventThrottle={EVERY_EVENT} />;
}

/** Longer than one frame takes, and shorter than two. */
const ONE_FRAME_MS = 25;
/** In points: half of what is drawn beyond the screen. */
const FAR = 125;
const EVERY_EVENT = 0.0001;
