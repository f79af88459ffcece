import type { ListRenderItemInfo, ViewToken } from '@shopify/flash-list';
import { Colors, EditableFlatList, type EditableFlatListHandle } from 'app/kit';
import { EnhancedNavAction, useIsLaidOut, useNavEvents } from 'app/session/navigation';
import {
  type ReactElement,
  type ReactNode,
  type RefObject,
  useMemo,
  useRef,
  useState,
} from 'react';
import { SELECT_TO_ARCHIVE } from './archivableListOptions';

type ArchivableListProps<Item> = {
  items: Item[];
  /** Of `useUndoable`: on their way to the other list. */
  heldKeys: ReadonlySet<number>;
  isInArchive: boolean;
  isSelecting: boolean;
  onSelecting: (isSelecting: boolean) => void;
  onMove: (keys: number[]) => void;
  /** These stay the same, or every row is drawn anew. */
  keyOf: (item: Item) => number;
  getItemLabel: (item: Item) => string;
  renderItem: (row: ListRenderItemInfo<Item>) => ReactElement;
  onEndReached: () => void;
  /** Pulled down on a phone. */
  onRefresh?: () => void;
  header?: ReactElement;
  footer?: ReactElement;
  /** In place of no rows. */
  children: ReactNode;
};

/** Records of which several can go into the archive at once, or out of it again. */
export function ArchivableList<Item>(props: ArchivableListProps<Item>) {
  const { items, heldKeys, keyOf, onSelecting, children } = props;
  const list = useRef<EditableFlatListHandle>(null);
  const place = useRef<Place>({ isScrolled: false, keysInView: [] });
  const shown = useMemo(
    () => items.filter((item) => !heldKeys.has(keyOf(item))),
    [items, heldKeys, keyOf],
  );
  useNavEvents({
    onNavigationToCurrentTab: () => list.current?.scrollToTop(),
    onNavigationButtonAction(name) {
      if (name === SELECT_TO_ARCHIVE) onSelecting(shown.length > 0);
      if (name === EnhancedNavAction.Refresh) onSelecting(false);
    },
  });
  const isLaidOut = useIsLaidOut();

  if (!shown.length) return children;
  return isLaidOut && <Rows {...props} list={list} place={place} shown={shown} />;
}

/** Where the list goes on once a page that lay over it is gone. */
interface Place {
  /** If not, it shows what is new above the others. */
  isScrolled: boolean;
  /** From the top: the first may have gone to the archive on that page. */
  keysInView: number[];
}

type RowsProps<Item> = ArchivableListProps<Item> & {
  shown: Item[];
  list: RefObject<EditableFlatListHandle | null>;
  place: RefObject<Place>;
};

function Rows<Item>({ shown, list, place, ...props }: RowsProps<Item>) {
  const { isInArchive, isSelecting, keyOf, onSelecting, onMove, onRefresh, footer } = props;
  const [firstIndex] = useState(() => {
    const { isScrolled, keysInView } = place.current;
    if (!isScrolled) return undefined;
    const keys = shown.map(keyOf);
    const topKey = keysInView.find((key) => keys.includes(key));
    return topKey === undefined ? undefined : keys.indexOf(topKey);
  });
  const [noteTop] = useState(() => ({ viewableItems }: { viewableItems: ViewToken<Item>[] }) => {
    if (viewableItems.length) {
      place.current.keysInView = viewableItems.map(({ item }) => keyOf(item));
    }
  });
  const [keyExtractor] = useState(() => (item: Item) => String(keyOf(item)));
  return (
    <EditableFlatList
      actionButtonProps={{
        title: isInArchive ? 'Unarchive Selected' : 'Archive Selected',
        textColor: Colors.White,
        backgroundColor: Colors.Red,
      }}
      editing={isSelecting}
      flatListProps={{
        data: shown,
        initialScrollIndex: firstIndex,
        keyExtractor,
        ListFooterComponent: footer,
        ListHeaderComponent: props.header,
        onEndReached: props.onEndReached,
        onRefresh: isSelecting ? undefined : onRefresh,
        onScroll: ({ nativeEvent }) => {
          place.current.isScrolled = nativeEvent.contentOffset.y > 0;
        },
        onViewableItemsChanged: noteTop,
        refreshing: false,
        renderItem: props.renderItem,
      }}
      getItemLabel={props.getItemLabel}
      onActionPressed={(selected) => {
        onSelecting(false);
        if (selected.length) onMove(selected.map(keyOf));
      }}
      onCancelEditing={() => onSelecting(false)}
      ref={list}
    />
  );
}
