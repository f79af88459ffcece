import {
  FlashList,
  type FlashListProps,
  type FlashListRef,
  type ListRenderItemInfo,
} from '@shopify/flash-list';
import { type Ref, useCallback, useMemo, useState } from 'react';
import { Platform, View } from 'react-native';
import { readableWidth } from '../theme/readableWidth';
import { AboveLasting } from '../toasts/AboveLasting';
import { CalmScrollView } from './CalmScrollView';
import { useRowFrame } from './useRowFrame';

type LongListProps<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/**
 * For any number of rows: only those near the screen are drawn, and they are used again for those that follow. On a
 * tablet, what stands at the end of a row stays near its beginning.
 */
export function LongList<Item>({
  contentContainerStyle,
  initialScrollIndex,
  renderItem,
  ...props
}: LongListProps<Item>) {
  const renderRow = useCallback(
    (info: ListRenderItemInfo<Item>) => {
      const row = renderItem?.(info) ?? null;
      if (info.target !== 'StickyHeader') return row;
      // The title that stays at the top lies over the list, as wide as the screen. It's read in its own place.
      return (
        <View aria-hidden style={readableWidth}>
          {row}
        </View>
      );
    },
    [renderItem],
  );
  // Sent even to its first row, a list would go back there for a moment, under a finger that has begun to scroll.
  const [isAtTop] = useState(!initialScrollIndex && !props.initialScrollIndexParams?.viewOffset);
  // A new one each time would draw the whole list again.
  const width = useMemo(() => [readableWidth, contentContainerStyle], [contentContainerStyle]);
  return (
    <AboveLasting>
      <FlashList
        CellRendererComponent={useRowFrame(props)}
        contentContainerStyle={width}
        drawDistance={DRAW_DISTANCE}
        initialScrollIndex={isAtTop ? undefined : initialScrollIndex}
        overrideProps={FIRST_ROWS_AT_ONCE}
        renderItem={renderRow}
        renderScrollComponent={CalmScrollView}
        stickyHeaderConfig={STICKY_HEADERS}
        {...props}
      />
    </AboveLasting>
  );
}

/** In points, beyond both ends of the screen: enough for the fastest flings. By itself a browser draws twice as much. */
const DRAW_DISTANCE = 250;

/**
 * By itself a list draws its first rows in pairs and measures the page after each: this draws a screen of them
 * at once.
 */
const FIRST_ROWS_AT_ONCE = { initialDrawBatchSize: 12 };

/** The browser has no native driver, and says so. */
const STICKY_HEADERS = { useNativeDriver: Platform.OS !== 'web' };
