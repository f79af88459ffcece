import { appTheme, Colors, DozaraText, PageScroll } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { swapKindText } from '../cards/describeSwap';
import { SwapDirectionIcon } from '../cards/SwapDirectionIcon';
import { SwapEntryRows } from '../cards/SwapEntryRows';
import { isBlocked, type SwapErrors } from '../cards/swapErrors';
import type { SwapBundle } from '../state';

type NewDetailsViewProps = {
  swapBundle: SwapBundle;
  /** What speaks against it. */
  errors?: SwapErrors;
  /** Its notes, and whatever else stands below. */
  children: ReactNode;
};

/** A swap on a screen of its own, whether it was sent or waits in the cart. */
export function NewDetailsView({ swapBundle, errors, children }: NewDetailsViewProps) {
  const isTwoWaySwap = swapBundle.Swaps.length > 1;
  return (
    <PageScroll style={styles.page}>
      <View style={styles.kind}>
        <DozaraText style={styles.caption}>Swap Type</DozaraText>
        <SwapDirectionIcon color={Colors.Black} isTwoWaySwap={isTwoWaySwap} />
        <DozaraText>{swapKindText(isTwoWaySwap, isBlocked(swapBundle, errors))}</DozaraText>
      </View>
      <SwapEntryRows errors={errors} swapBundle={swapBundle} />
      <View style={styles.rest}>{children}</View>
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  kind: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
  },
  caption: { flex: 1, color: appTheme.colors.coolGray[600] },
  rest: { borderTopWidth: 1, borderTopColor: Colors.LightGrey },
});
