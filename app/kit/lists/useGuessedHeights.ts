import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { type RefObject, useCallback } from 'react';

/** Nothing for a row that only drawing can tell. */
type GuessHeight<Item> = (item: Item, listWidth: number) => number | undefined;

/**
 * For `overrideItemLayout`. A row that turns out as high as it was taken for moves no other one, so that a list can be
 * scrolled upwards without being laid out twice. By itself the list takes a new row for as high as the last ones.
 */
export function useGuessedHeights<Item>(
  list: RefObject<FlashListRef<Item> | null>,
  guessHeight: GuessHeight<Item>,
) {
  return useCallback<NonNullable<FlashListProps<Item>['overrideItemLayout']>>(
    (_span, item, index) => {
      // The list's own record of the row, which it keeps until the row is drawn and measured.
      const row = list.current?.getLayout(index);
      if (!row || row.isHeightMeasured) return;
      const height = guessHeight(item, row.width);
      if (height !== undefined) Object.assign(row, { height, ...MEASURED });
    },
    [list, guessHeight],
  );
}

/** Otherwise the list would go on guessing. */
const MEASURED = { isHeightMeasured: true, isWidthMeasured: true };
