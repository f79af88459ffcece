import type { FlashListProps, FlashListRef, ListRenderItem } from '@shopify/flash-list';
import { type Ref, useCallback, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { BasicButton } from '../buttons/BasicButton';
import { buttonBarRoom } from '../buttons/buttonShape';
import { Colors } from '../theme/colors';
import { readableWidth } from '../theme/readableWidth';
import { Bar } from '../toasts/Bar';
import { EditableRow, RowEditingContext } from './EditableRow';
import { LongList } from './LongList';
import { useEditingProgress } from './useEditingProgress';
import { type KeptPlace, useKeptPlace } from './useKeptPlace';
import { useSelection } from './useSelection';

export type EditableFlatListHandle = {
  scrollToTop: () => void;
  /** From 0 to 1 as the editing begins: what makes room for the panel can move along. */
  getAnimated: () => Animated.Value;
};

type EditableFlatListProps<Item> = {
  ref?: Ref<EditableFlatListHandle>;
  editing: boolean;
  /** All that the list needs. Its keys also tell which rows are selected after a reload. */
  flatListProps: Omit<
    FlashListProps<Item>,
    'renderItem' | 'keyExtractor' | 'maintainVisibleContentPosition'
  > & {
    renderItem: ListRenderItem<Item>;
    keyExtractor: (item: Item) => string;
  };
  /** Where the list goes on after it was taken away. */
  place?: KeptPlace<string>;
  /** Spoken for a row while it can be selected. */
  getItemLabel: (item: Item) => string;
  actionButtonProps: { title: string; textColor: string; backgroundColor: string };
  /** Nothing is selected any more when it is called. It is up to the owner to end the editing. */
  onActionPressed?: (selectedItems: Item[]) => void;
  onCancelEditing: () => void;
};

/** A list that one can pick several rows of, for one action on all of them. */
export function EditableFlatList<Item>({
  ref,
  editing,
  flatListProps,
  place,
  getItemLabel,
  actionButtonProps,
  onActionPressed,
  onCancelEditing,
}: EditableFlatListProps<Item>) {
  const { data, keyExtractor, renderItem } = flatListProps;
  const list = useRef<FlashListRef<Item>>(null);
  const ownPlace: KeptPlace<string> = useRef(undefined);
  const { start } = useKeptPlace(list, place ?? ownPlace, {
    markOf: keyExtractor,
    findIndex: (key) => data?.findIndex((item) => keyExtractor(item) === key) ?? -1,
    beginsAnew: ({ isAtStart }) => isAtStart,
  });
  const [isAtTop, setIsAtTop] = useState(start === undefined);
  const { progress, areSelectorsShown } = useEditingProgress(editing);
  const { selectedKeys, select, take } = useSelection(data, keyExtractor, editing);

  useImperativeHandle(ref, () => ({
    scrollToTop() {
      if (data?.length) list.current?.scrollToOffset({ offset: 0, animated: true });
    },
    getAnimated: () => progress,
  }));

  const renderRow: ListRenderItem<Item> = useCallback(
    (row) => (
      <EditableRow itemKey={keyExtractor(row.item)} label={getItemLabel(row.item)}>
        {renderItem(row)}
      </EditableRow>
    ),
    [getItemLabel, keyExtractor, renderItem],
  );
  const rowEditing = useMemo(
    () => ({ animated: progress, areSelectorsShown, selectedKeys, select }),
    [areSelectorsShown, progress, select, selectedKeys],
  );

  return (
    <View style={styles.area}>
      <View style={[styles.list, editing && styles.listAbovePanel]}>
        <RowEditingContext value={rowEditing}>
          <LongList
            {...flatListProps}
            {...start}
            {...PULLING}
            // What is new shows above the rest, unless that would move the rows one reads or picks.
            maintainVisibleContentPosition={{ disabled: isAtTop && !editing }}
            onScroll={(event) => {
              setIsAtTop(event.nativeEvent.contentOffset.y <= 0);
              flatListProps.onScroll?.(event);
            }}
            ref={list}
            renderItem={renderRow}
          />
        </RowEditingContext>
      </View>
      {areSelectorsShown && (
        <View pointerEvents={editing ? 'box-none' : 'none'} style={styles.panelPlace}>
          {/* While the panel leaves, a message already stands where it will stay: nobody's "UNDO" moves away. */}
          {editing && <Bar pointerEvents="none" style={StyleSheet.absoluteFill} />}
          <Animated.View
            style={[
              styles.panel,
              { transform: [{ translateY: progress.interpolate(PANEL_SLIDE) }] },
            ]}
          >
            <View style={styles.buttons}>
              <BasicButton {...actionButtonProps} onPress={() => onActionPressed?.(take())} />
              <BasicButton
                backgroundColor={Colors.Blue}
                onPress={onCancelEditing}
                textColor={Colors.White}
                title="Cancel"
              />
            </View>
          </Animated.View>
        </View>
      )}
    </View>
  );
}

/** Browsers can't pull, and what stands in for it there would keep the list from scrolling. */
const PULLING = Platform.OS === 'web' ? { onRefresh: undefined } : {};
const PANEL_HEIGHT = 130;
const PANEL_SLIDE = { inputRange: [0, 1], outputRange: [PANEL_HEIGHT, 0] };

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', backgroundColor: Colors.White },
  list: { flex: 1 },
  listAbovePanel: { marginBottom: PANEL_HEIGHT },
  panelPlace: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  panel: {
    height: PANEL_HEIGHT,
    justifyContent: 'flex-end',
    ...buttonBarRoom,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.BorderColorGrey,
    backgroundColor: Colors.White,
  },
  buttons: { ...readableWidth, gap: buttonBarRoom.gap },
});
