import { type ComponentProps, startTransition, useCallback, useLayoutEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

type ScrollHandler = NonNullable<ScrollViewProps['onScroll']>;

/**
 * Rows that fly by don't hold up the scrolling: their list hears only every other frame that it has moved, draws two
 * rows at once instead of one after the other, and does so in the pauses between frames. Where these are too short for
 * it, it draws at once: the screen would be blank otherwise.
 */
export function CalmScrollView({
  onScroll,
  ...props
}: ScrollViewProps & { ref?: ComponentProps<typeof ScrollView>['ref'] }) {
  const seen = useRef(0);
  const told = useRef({ at: 0, offset: 0 });
  const drawn = useRef(0);
  // The list draws this with its rows, so it's on screen when they are: that may take several frames.
  const drawing = told.current.offset;
  useLayoutEffect(() => {
    drawn.current = drawing;
  });
  const tellCalmly: ScrollHandler = useCallback(
    (event) => {
      // A scroll's end is told a moment later: by then another page may lie over the list, which then seems to be at its top.
      if (event.nativeEvent.layoutMeasurement.height === 0) return;
      const at = performance.now();
      const offset = event.nativeEvent.contentOffset.y;
      const isSlow = Math.abs(offset - seen.current) < SLOW;
      const isFar = Math.abs(offset - drawn.current) >= FAR;
      seen.current = offset;
      if (!isSlow && !isFar && at - told.current.at < ONE_FRAME_MS) return;
      told.current = { at, offset };
      if (isSlow || isFar) onScroll?.(event);
      else startTransition(() => onScroll?.(event));
    },
    [onScroll],
  );
  return <ScrollView {...props} onScroll={tellCalmly} scrollEventThrottle={EVERY_EVENT} />;
}

/** In points from one frame to the next: headings that stay at the top must move with the rows. */
const SLOW = 20;
/** In points from where the rows on screen were drawn for: as much as is drawn beyond the screen. */
const FAR = 250;
/** Longer than one frame takes, and shorter than two. */
const ONE_FRAME_MS = 25;
const EVERY_EVENT = 0.0001;
