import type { ListRenderItemInfo } from '@shopify/flash-list';
import { KeptList } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { Colors, missingRows, NothingHere } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useMemo } from 'react';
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
  firstIndex?: number;
};

/** Posted shifts, thousands of them if need be. */
export function SwapMarketItemList({
  swapMarketItemData: items,
  missing,
  placeholderText,
  onSelectSwapMarketItem: onSelect,
  firstIndex,
  showSelectionNeeded,
  isActionNeededList,
  isAvailableShiftsView,
  useRequestStatusForIcon,
  isMobilePriorityOpenShiftsTagEnabled,
}: SwapMarketItemListProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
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
      <KeptList
        data={items}
        extraData={shared}
        firstIndex={firstIndex}
        keyExtractor={keyOf}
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
});
