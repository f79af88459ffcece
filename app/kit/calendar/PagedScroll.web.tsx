import { memo, useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { PagedScrollProps } from './pagedScrollProps';

/** Not every Safari tells when a movement has ended. */
const STILL_MS = 100;

export function PagedScroll({
  ref,
  children,
  pageCount,
  pageWidth,
  onChangeWidth,
  onSettle,
  style,
  ...scroller
}: PagedScrollProps) {
  const reportRest = useEffectEvent(function reportRest(offset: number) {
    const page = Math.round(offset / pageWidth);
    // Between two pages, a finger holds it.
    if (Math.abs(offset - page * pageWidth) < 2) onSettle(offset);
  });

  useEffect(
    function noticeRest() {
      const element = ref.current?.getScrollableNode() as HTMLElement | undefined;
      let timer: ReturnType<typeof setTimeout>;
      function waitForRest() {
        clearTimeout(timer);
        timer = setTimeout(() => {
          // Under another page it has no size, and seems to stand at its beginning.
          if (element?.clientWidth) reportRest(element.scrollLeft);
        }, STILL_MS);
      }
      element?.addEventListener('scroll', waitForRest);
      return () => {
        clearTimeout(timer);
        element?.removeEventListener('scroll', waitForRest);
      };
    },
    [ref],
  );

  return (
    <ScrollView
      horizontal
      onLayout={({ nativeEvent }) => onChangeWidth(nativeEvent.layout.width)}
      ref={ref}
      scrollEventThrottle={32}
      showsHorizontalScrollIndicator={false}
      style={[style, styles.scroller]}
      {...scroller}
    >
      <StoppingPlaces count={pageCount} width={pageWidth} />
      {children}
    </ScrollView>
  );
}

/**
 * Safari remembers the place where it stopped by its number in the row, and goes there again whenever the row changes.
 * Were the drawn pages these places, as `pagingEnabled` has it, each new one would turn the page.
 */
const StoppingPlaces = memo(function StoppingPlaces({
  count,
  width,
}: Record<'count' | 'width', number>) {
  return (
    <View aria-hidden style={[styles.places, { width: count * width }]}>
      {Array.from({ length: count }, (_, place) => (
        // There are hundreds, and a `View` costs more.
        <div key={place} style={PLACE} />
      ))}
    </View>
  );
});

const PLACE = { flex: 1, scrollSnapAlign: 'start' };

const styles = StyleSheet.create({
  // React Native has no such styles; browsers do.
  scroller: { scrollSnapType: 'x mandatory' } as object,
  places: {
    position: 'absolute',
    top: 0,
    left: 0,
    height: 1,
    flexDirection: 'row',
    pointerEvents: 'none',
  },
});
