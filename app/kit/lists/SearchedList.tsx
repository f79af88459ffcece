import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { LongList } from './LongList';
import { type KeptPlace, useKeptPlace } from './useKeptPlace';

type SearchedListProps<Item> = Omit<FlashListProps<Item>, 'maintainVisibleContentPosition'> & {
  /** What the rows were searched and filtered by: what another one finds begins at the top. */
  searchedFor: string;
  /** Where the list goes on after it was taken away. Other rows have another place. */
  place?: KeptPlace<Item>;
};

/** The rows below a search row: a touch on one counts while the keyboard is open. */
export function SearchedList<Item>({ searchedFor, place, ...listProps }: SearchedListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  const ownPlace: KeptPlace<Item> = useRef(undefined);
  const { start } = useKeptPlace(list, place ?? ownPlace, {
    markOf: itself,
    findIndex: (item) => listProps.data?.indexOf(item) ?? -1,
    beginsAnew: ({ isAtStart }) => isAtStart,
  });

  useLayoutEffect(
    function beginAtTop() {
      list.current?.scrollToOffset({ offset: 0, animated: false });
    },
    [searchedFor],
  );

  return (
    <LongList
      keyboardDismissMode={CLOSED_BY_SCROLLING}
      keyboardShouldPersistTaps="handled"
      {...listProps}
      {...start}
      maintainVisibleContentPosition={KEEP_NO_ROW}
      ref={list}
    />
  );
}

const itself = <Item,>(item: Item) => item;

/** Rows lie behind the keyboard, too. In browsers the list's own jump to the top would end the typing. */
const CLOSED_BY_SCROLLING = Platform.OS === 'web' ? 'none' : 'on-drag';

/** By itself the list stays with the row on top, and hides what else was found above it. */
const KEEP_NO_ROW = { disabled: true };
