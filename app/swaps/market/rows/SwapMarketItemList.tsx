import { FlashList, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraText, useRowFrame } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SwapMarketListItem } from '../types';
import { type MarketRowLook, SwapMarketItemRow } from './SwapMarketItemRow';

type SwapMarketItemListProps = MarketRowLook & {
  swapMarketItemData: readonly SwapMarketListItem[];
  placeholderText: string;
  /** Stays the same, or every row is drawn anew. */
  onSelectSwapMarketItem: (item: SwapMarketListItem) => void;
  /** The list moves to this row once it is there. */
  scrollToIndex?: number;
};

/** Posted shifts, thousands of them if need be. */
export function SwapMarketItemList({
  swapMarketItemData: items,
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
  const list = useRef<FlashListRef<SwapMarketListItem>>(null);
  const RowFrame = useRowFrame(items.length);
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

  if (items.length === 0) {
    return (
      <View style={styles.empty}>
        <DozaraText style={styles.placeholder}>{placeholderText}</DozaraText>
      </View>
    );
  }
  return (
    <View style={styles.list}>
      <FlashList
        CellRendererComponent={RowFrame}
        data={items}
        extraData={shared}
        keyExtractor={keyOf}
        onLoad={() => {
          if (scrollToIndex) list.current?.scrollToIndex({ index: scrollToIndex, animated: true });
        }}
        ref={list}
        renderItem={renderRow}
      />
    </View>
  );
}

type Shared = Omit<Parameters<typeof SwapMarketItemRow>[0], 'item'>;

function renderRow({ item, extraData }: ListRenderItemInfo<SwapMarketListItem>) {
  return <SwapMarketItemRow item={item} {...(extraData as Shared)} />;
}

const keyOf = ({ SwapMarketItemKey }: SwapMarketListItem) => SwapMarketItemKey;

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Colors.White },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  placeholder: { color: Colors.DarkGrey, fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
