import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef } from 'react';
import { STICKY_HEADERS } from './stickyHeaders';
import { useRowFrame } from './useRowFrame';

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
    <FlashList
      CellRendererComponent={useRowFrame(listProps.data?.length)}
      keyboardShouldPersistTaps="handled"
      stickyHeaderConfig={STICKY_HEADERS}
      {...listProps}
      maintainVisibleContentPosition={KEEP_NO_ROW}
      ref={list}
    />
  );
}

/** By itself the list stays with the row on top, and hides what else was found above it. */
const KEEP_NO_ROW = { disabled: true };
