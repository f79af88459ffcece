/*
 * Remembers the key of the topmost visible item and starts there again when the rows are mounted
 * anew. The key lives in a ref of the outer component, which outlasts the rows while they are not
 * laid out.
 */
import type { FlashListProps, ViewToken } from '@shopify/flash-list';
import { LongList } from 'app/kit';
import { useIsLaidOut } from 'app/session/navigation';
import { type RefObject, useRef, useState } from 'react';

type KeptListProps<Item> = FlashListProps<Item> & { keyExtractor: (item: Item) => string };

/** Stands where it stood once a page that lay over it is gone. Phones see to that by themselves. */
export function KeptList<Item>(props: KeptListProps<Item>) {
  const topKey = useRef<string>(undefined);
  return useIsLaidOut() && <Rows {...props} topKey={topKey} />;
}

type RowsProps<Item> = KeptListProps<Item> & { topKey: RefObject<string | undefined> };

function Rows<Item>({ topKey, ...listProps }: RowsProps<Item>) {
  const { data, keyExtractor } = listProps;
  // Worked out once per mount. An item that is gone (-1) or already first (0) needs no initial
  // index.
  const [firstIndex] = useState(() => {
    const index = data?.findIndex((item) => keyExtractor(item) === topKey.current) ?? -1;
    return index > 0 ? index : undefined;
  });
  const [isAtTop, setIsAtTop] = useState(firstIndex === undefined);
  // Kept in state so that the list gets the same function on each render.
  const [noteTop] = useState(() => ({ viewableItems: [top] }: Viewable<Item>) => {
    if (!top) return;
    topKey.current = top.key;
    setIsAtTop(top.index === 0);
  });
  return (
    <LongList
      {...listProps}
      initialScrollIndex={firstIndex}
      // Whoever hasn't scrolled sees what comes in above.
      maintainVisibleContentPosition={{ disabled: isAtTop }}
      onViewableItemsChanged={noteTop}
    />
  );
}

type Viewable<Item> = { viewableItems: ViewToken<Item>[] };
