import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { Platform } from 'react-native';
import { CalmScrollView } from './CalmScrollView';
import { useRowFrame } from './useRowFrame';

type LongListProps<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/** For any number of rows: only those near the screen are drawn, and they are used again for those that follow. */
export function LongList<Item>(props: LongListProps<Item>) {
  return (
    <FlashList
      CellRendererComponent={useRowFrame(props)}
      drawDistance={DRAW_DISTANCE}
      overrideProps={FIRST_ROWS_AT_ONCE}
      renderScrollComponent={CalmScrollView}
      stickyHeaderConfig={STICKY_HEADERS}
      {...props}
    />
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
