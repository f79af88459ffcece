import { ScrollView } from 'react-native';
import type { PagedScrollProps } from './pagedScrollProps';

/** A row of pages that stops at whole ones. */
export function PagedScroll({
  pageCount: _pageCount,
  pageWidth: _pageWidth,
  onChangeWidth,
  onSettle,
  ...scroller
}: PagedScrollProps) {
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => onChangeWidth(nativeEvent.layout.width)}
      onMomentumScrollEnd={({ nativeEvent }) => onSettle(nativeEvent.contentOffset.x)}
      pagingEnabled
      scrollEventThrottle={32}
      showsHorizontalScrollIndicator={false}
      {...scroller}
    />
  );
}
