import { type ReactNode, useDeferredValue, useLayoutEffect, useRef, useState } from 'react';
import {
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { PagedScroll } from './PagedScroll';

type SwipePagesProps = {
  /** Any whole number; the pages beside it are the numbers beside it. */
  page: number;
  /** What is not shown stands beside the screen, ready for a swipe. */
  renderPage: (page: number, isShown: boolean) => ReactNode;
  /** A swipe has ended on another page. The owner makes it the `page`. */
  onChangePage: (page: number) => void;
  /** Again and again while the pages move. */
  onMove?: () => void;
  style?: StyleProp<ViewStyle>;
};

const PAGES_EACH_WAY = 200;
const PAGE_COUNT = 2 * PAGES_EACH_WAY + 1;

/**
 * Pages that follow the finger, without an end either way. Each has a place of its own, so nothing
 * jumps back to a middle when the page changes, and the pages beside the one shown are always ready.
 */
export function SwipePages(props: SwipePagesProps) {
  const [middlePage, setMiddlePage] = useState(props.page);
  if (Math.abs(props.page - middlePage) >= PAGES_EACH_WAY) setMiddlePage(props.page);

  return <PageScroller key={middlePage} {...props} firstPage={middlePage - PAGES_EACH_WAY} />;
}

function PageScroller({
  page,
  renderPage,
  onChangePage,
  onMove,
  style,
  firstPage,
}: SwipePagesProps & { firstPage: number }) {
  const scroller = useRef<ScrollViewInstance>(null);
  const { width: windowWidth } = useWindowDimensions();
  const [ownWidth, setOwnWidth] = useState(0);
  const width = ownWidth || windowWidth;
  const pageAt = (offset: number) => firstPage + Math.round(offset / width);

  const offset = (page - firstPage) * width;
  const [initialOffset] = useState({ x: offset, y: 0 });
  useLayoutEffect(
    function showPage() {
      scroller.current?.scrollTo({ x: offset, animated: false });
    },
    [offset],
  );

  const [passedPage, setPassedPage] = useState(page);
  const drawnPages = useDrawnPages(page, passedPage);

  function reportOtherPage(settledOffset: number) {
    setPassedPage(pageAt(settledOffset));
    if (pageAt(settledOffset) !== page) onChangePage(pageAt(settledOffset));
  }

  return (
    <PagedScroll
      contentOffset={initialOffset}
      onChangeWidth={setOwnWidth}
      onScroll={({ nativeEvent }) => {
        setPassedPage(pageAt(nativeEvent.contentOffset.x));
        onMove?.();
      }}
      onSettle={reportOtherPage}
      pageCount={PAGE_COUNT}
      pageWidth={width}
      ref={scroller}
      style={style}
    >
      <View style={{ width: ((drawnPages[0] ?? page) - firstPage) * width }} />
      {drawnPages.map((number) => (
        <View key={number} style={[styles.page, { width }]} aria-hidden={number !== page}>
          {renderPage(number, number === page)}
        </View>
      ))}
      <View style={{ width: (firstPage + PAGE_COUNT - 1 - (drawnPages.at(-1) ?? page)) * width }} />
    </PagedScroll>
  );
}

/** The neighbours are drawn once the page itself stands, and ahead of a finger that swipes on and on. */
function useDrawnPages(page: number, passedPage: number): number[] {
  const middle = useDeferredValue<number | null>(passedPage, null);
  const isNear = middle !== null && Math.abs(page - middle) <= 1;
  return isNear ? [middle - 1, middle, middle + 1] : [page];
}

const styles = StyleSheet.create({
  page: { flexShrink: 0, height: '100%', overflow: 'hidden' },
});
