import type { FlashListProps, FlashListRef, ViewToken } from '@shopify/flash-list';
import { type KeptPlace, LongList, useKeptPlace } from 'app/kit';
import { useIsLaidOut } from 'app/session/navigation';
import { type RefObject, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

type KeptListProps<Item> = FlashListProps<Item> & {
  /** Stays the same. */
  keyExtractor: (item: Item) => string;
  ref?: RefObject<FlashListRef<Item> | null>;
  /** The list moves there once it has come. Begun there, it would guess how high the rows above are, and miss it. */
  firstIndex?: number;
};

/** Stands where it stood once a page that lay over it is gone. Phones see to that by themselves. */
export function KeptList<Item>(props: KeptListProps<Item>) {
  const ownRef = useRef<FlashListRef<Item>>(null);
  const place: KeptPlace<string> = useRef(undefined);
  // Its room stays, or the buttons below it would be seen to leap up as the page leaves.
  if (!useIsLaidOut()) return <View style={styles.room} />;
  return <Rows {...props} list={props.ref ?? ownRef} place={place} />;
}

const styles = StyleSheet.create({ room: { flex: 1 } });

type RowsProps<Item> = KeptListProps<Item> & {
  list: RefObject<FlashListRef<Item> | null>;
  place: KeptPlace<string>;
};

function Rows<Item>({ list, place, firstIndex = 0, ...listProps }: RowsProps<Item>) {
  const { data, keyExtractor } = listProps;
  const [isNew] = useState(!place.current);
  const { start } = useKeptPlace(list, place, {
    markOf: keyExtractor,
    findIndex: (key) => data?.findIndex((item) => keyExtractor(item) === key) ?? -1,
    beginsAnew: ({ isAtStart }) => isAtStart,
  });
  const [isAtTop, setIsAtTop] = useState(start === undefined);
  const [noteTop] = useState(() => ({ viewableItems: [top] }: Viewable<Item>) => {
    if (top) setIsAtTop(top.index === 0);
  });
  return (
    <LongList
      {...listProps}
      {...start}
      // Whoever hasn't scrolled sees what comes in above.
      maintainVisibleContentPosition={{ disabled: isAtTop }}
      onLoad={() => {
        if (isNew && firstIndex) list.current?.scrollToIndex({ index: firstIndex, animated: true });
      }}
      onViewableItemsChanged={noteTop}
      ref={list}
    />
  );
}

type Viewable<Item> = { viewableItems: ViewToken<Item>[] };
