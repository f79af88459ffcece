import type { FlashListRef, ListRenderItemInfo } from '@shopify/flash-list';
import { useAppSelector } from 'app/foundation/state';
import { Colors, type KeptPlace, LongList, missingRows, NothingHere, useKeptPlace } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useIsLaidOut } from 'app/session/navigation';
import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SwapMarketListItem } from '../types';
import { type MarketRowLook, SwapMarketItemRow } from './SwapMarketItemRow';

type SwapMarketItemListProps = MarketRowLook & {
  swapMarketItemData: readonly SwapMarketListItem[];
  /** So many more can't be shown. */
  missing: number;
  placeholderText: string;
  /** Stays the same, or every row is drawn anew. */
  onSelectSwapMarketItem: (item: SwapMarketListItem) => void;
  /** The list moves to this row once it is there. */
  scrollToIndex?: number;
};

/** Posted shifts, thousands of them if need be. */
export function SwapMarketItemList({
  swapMarketItemData: items,
  missing,
  placeholderText,
  onSelectSwapMarketItem: onSelect,
  scrollToIndex = 0,
  showSelectionNeeded,
  isActionNeededList,
  isAvailableShiftsView,
  useRequestStatusForIcon,
  isMobilePriorityOpenShiftsTagEnabled,
}: SwapMarketItemListProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const isLaidOut = useIsLaidOut();
  const place: KeptPlace<SwapMarketListItem> = useRef(undefined);
  const shared = useMemo(
    () => ({
      company,
      onSelect,
      look: {
        showSelectionNeeded,
        isActionNeededList,
        isAvailableShiftsView,
        useRequestStatusForIcon,
        isMobilePriorityOpenShiftsTagEnabled,
      },
    }),
    [
      company,
      onSelect,
      showSelectionNeeded,
      isActionNeededList,
      isAvailableShiftsView,
      useRequestStatusForIcon,
      isMobilePriorityOpenShiftsTagEnabled,
    ],
  );

  const gap = missingRows(missing, 'shift');
  if (items.length === 0) {
    return gap ?? <NothingHere text={placeholderText} />;
  }
  return (
    <View style={styles.list}>
      {gap}
      {isLaidOut && (
        <Rows items={items} place={place} scrollToIndex={scrollToIndex} shared={shared} />
      )}
    </View>
  );
}

type Shared = Omit<Parameters<typeof SwapMarketItemRow>[0], 'item'>;

type RowsProps = {
  items: readonly SwapMarketListItem[];
  place: KeptPlace<SwapMarketListItem>;
  scrollToIndex: number;
  shared: Shared;
};

function Rows({ items, place, scrollToIndex, shared }: RowsProps) {
  const list = useRef<FlashListRef<SwapMarketListItem>>(null);
  const { start } = useKeptPlace(list, place, {
    markOf: itself,
    findIndex: (shift) => findPlace(items, shift),
  });
  return (
    <LongList
      {...start}
      data={items}
      extraData={shared}
      keyExtractor={keyOf}
      onLoad={() => {
        if (!start && scrollToIndex) {
          list.current?.scrollToIndex({ index: scrollToIndex, animated: true });
        }
      }}
      ref={list}
      renderItem={renderRow}
    />
  );
}

/** Somebody may have taken that very shift, or a filter hides it: then the next day's are on top. */
function findPlace(items: readonly SwapMarketListItem[], place: SwapMarketListItem) {
  const index = items.findIndex((item) => keyOf(item) === keyOf(place));
  return Math.max(index < 0 ? items.findIndex((item) => item.Date >= place.Date) : index, 0);
}

function renderRow({ item, extraData }: ListRenderItemInfo<SwapMarketListItem>) {
  return <SwapMarketItemRow item={item} {...(extraData as Shared)} />;
}

const itself = (item: SwapMarketListItem) => item;
const keyOf = ({ SwapMarketItemKey }: SwapMarketListItem) => SwapMarketItemKey;

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Colors.White },
});
