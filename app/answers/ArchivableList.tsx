import type { ListRenderItemInfo } from '@shopify/flash-list';
import {
  appTheme,
  Colors,
  EditableFlatList,
  type EditableFlatListHandle,
  type KeptPlace,
} from 'app/kit';
import { EnhancedNavAction, useIsLaidOut, useNavEvents } from 'app/session/navigation';
import { type ReactElement, type ReactNode, useCallback, useMemo, useRef } from 'react';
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
  const { items, heldKeys, keyOf, isInArchive, isSelecting, onSelecting, onMove } = props;
  const list = useRef<EditableFlatListHandle>(null);
  const place: KeptPlace<string> = useRef(undefined);
  const keyExtractor = useCallback((item: Item) => String(keyOf(item)), [keyOf]);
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

  if (!shown.length) return props.children;
  if (!isLaidOut) return undefined;
  return (
    <EditableFlatList
      actionButtonProps={{
        title: isInArchive ? 'Unarchive Selected' : 'Archive Selected',
        textColor: Colors.White,
        backgroundColor: appTheme.colors.strong.danger,
      }}
      editing={isSelecting}
      flatListProps={{
        data: shown,
        keyExtractor,
        ListFooterComponent: props.footer,
        ListHeaderComponent: props.header,
        onEndReached: props.onEndReached,
        onRefresh: isSelecting ? undefined : props.onRefresh,
        refreshing: false,
        renderItem: props.renderItem,
      }}
      getItemLabel={props.getItemLabel}
      onActionPressed={(selected) => {
        onSelecting(false);
        if (selected.length) onMove(selected.map(keyOf));
      }}
      onCancelEditing={() => onSelecting(false)}
      place={place}
      ref={list}
    />
  );
}
