import { appTheme, Colors, readableWidth } from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SwapBundle } from '../state';
import { PressableSwap } from './PressableSwap';
import { SwapCardHeader } from './SwapCardHeader';
import { SwapEntryRows } from './SwapEntryRows';
import { SwapNotes } from './SwapNotes';
import { isBlocked, type SwapErrors } from './swapErrors';

type UpdatedSwapCardProps = {
  swapBundle: SwapBundle;
  onPressSwap?: (swapBundle: SwapBundle) => void;
  errors?: SwapErrors;
};

/** A swap in a list, or in the cart. */
export const UpdatedSwapCard = memo(function UpdatedSwapCard({
  swapBundle,
  onPressSwap,
  errors,
}: UpdatedSwapCardProps) {
  const [swap] = swapBundle.Swaps;
  if (!swap) return null;
  const isError = isBlocked(swapBundle, errors);
  return (
    <PressableSwap
      errors={errors}
      onPressSwap={onPressSwap}
      style={[styles.card, isError && styles.blocked]}
      swapBundle={swapBundle}
    >
      <SwapCardHeader
        isError={isError}
        isTwoWaySwap={swapBundle.Swaps.length > 1}
        swapDisplayStatus={swap.SwapDisplayStatus}
      />
      <SwapEntryRows isWithinButton errors={errors} swapBundle={swapBundle} />
      {Boolean(swap.Note) && (
        <View style={styles.notes}>
          <SwapNotes notes={swap.Note} />
        </View>
      )}
    </PressableSwap>
  );
});

const styles = StyleSheet.create({
  card: {
    ...readableWidth,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.DarkBlue,
    backgroundColor: Colors.White,
  },
  blocked: { borderColor: appTheme.colors.strong.danger },
  notes: { borderTopWidth: 1, borderTopColor: Colors.LightGrey },
});
