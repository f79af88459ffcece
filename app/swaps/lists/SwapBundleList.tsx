import type { FlashListRef, ListRenderItemInfo } from '@shopify/flash-list';
import { KeptList } from 'app/answers';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { appTheme, NothingHere, UnreadableRow } from 'app/kit';
import { useNavEvents } from 'app/session/navigation';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SwapCard } from '../cards/SwapCard';
import { UpdatedSwapCard } from '../cards/UpdatedSwapCard';
import type { SwapBundle } from '../state';

type SwapBundleListProps = {
  swapBundles: readonly SwapBundle[];
  /** Stays the same, or every card is drawn anew. */
  onPressSwap: (swapBundle: SwapBundle) => void;
};

export function SwapBundleList({ swapBundles, onPressSwap }: SwapBundleListProps) {
  const isUpdated = useIsOn(FeatureKey.UpdatedMobileSwapCards);
  const list = useRef<FlashListRef<SwapBundle>>(null);
  useNavEvents({
    onNavigationToCurrentTab: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
  });

  if (!swapBundles.length) {
    return <NothingHere text="No Swaps" />;
  }
  return (
    <View style={[styles.list, isUpdated && styles.updated]}>
      <KeptList
        data={swapBundles}
        extraData={onPressSwap}
        getItemType={kindOf}
        keyExtractor={keyOf}
        ref={list}
        renderItem={isUpdated ? renderUpdatedCard : renderCard}
        testID="Swaps:SwapBundleList"
      />
    </View>
  );
}

function renderCard({ item, extraData }: ListRenderItemInfo<SwapBundle>) {
  return item.Swaps.length ? (
    <SwapCard onPressSwap={extraData} swapBundle={item} />
  ) : (
    <UnreadableRow />
  );
}

function renderUpdatedCard({ item, extraData }: ListRenderItemInfo<SwapBundle>) {
  if (!item.Swaps.length) return <UnreadableRow />;
  return (
    <View style={styles.cell}>
      <UpdatedSwapCard onPressSwap={extraData} swapBundle={item} />
    </View>
  );
}

const keyOf = ({ BundleKey }: SwapBundle) => BundleKey;
const kindOf = ({ Swaps }: SwapBundle) => Swaps.length;

const styles = StyleSheet.create({
  list: { flex: 1 },
  updated: { backgroundColor: appTheme.colors.muted[100] },
  cell: { paddingHorizontal: 10, paddingTop: 10 },
});
