import { Colors } from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SwapBundle } from '../state';
import { PressableSwap } from './PressableSwap';
import { SubmittedSwapNotes } from './SubmittedSwapNotes';
import { SwapCardHeader } from './SwapCardHeader';
import { SwapEntryRows } from './SwapEntryRows';

type SwapCardProps = { swapBundle: SwapBundle; onPressSwap?: (swapBundle: SwapBundle) => void };

/** A swap in a list, in the older design: notes are added here as well. */
export const SwapCard = memo(function SwapCard({ swapBundle, onPressSwap }: SwapCardProps) {
  const [swap] = swapBundle.Swaps;
  if (!swap) return null;
  return (
    <View style={styles.card}>
      <SwapCardHeader
        isTwoWaySwap={swapBundle.Swaps.length > 1}
        swapDisplayStatus={swap.SwapDisplayStatus}
      />
      <SubmittedSwapNotes swap={swap} />
      <PressableSwap onPressSwap={onPressSwap} swapBundle={swapBundle}>
        <SwapEntryRows isClassic isWithinButton swapBundle={swapBundle} />
      </PressableSwap>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.White,
    borderBottomWidth: 1,
    borderBottomColor: Colors.LightGrey,
  },
});
