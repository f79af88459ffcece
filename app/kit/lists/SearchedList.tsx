import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { LongList } from './LongList';

type SearchedListProps<Item> = Omit<FlashListProps<Item>, 'maintainVisibleContentPosition'> & {
  /** What the rows were searched and filtered by: what another one finds begins at the top. */
  searchedFor: string;
};

/** The rows below a search row: a touch on one counts while the keyboard is open. */
export function SearchedList<Item>({ searchedFor, ...listProps }: SearchedListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);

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
      maintainVisibleContentPosition={KEEP_NO_ROW}
      ref={list}
    />
  );
}

/** Rows lie behind the keyboard, too. In browsers the list's own jump to the top would end the typing. */
const CLOSED_BY_SCROLLING = Platform.OS === 'web' ? 'none' : 'on-drag';

/** By itself the list stays with the row on top, and hides what else was found above it. */
const KEEP_NO_ROW = { disabled: true };
