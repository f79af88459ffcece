import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import { appTheme, Colors, DozaraIcon, DozaraText, IconButton, IconType } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { swapKindText } from './describeSwap';
import { SwapDirectionIcon } from './SwapDirectionIcon';
import { SwapStatusIcon } from './SwapStatusIcon';

type SwapCardHeaderProps = {
  /** Without it, it's just a "Swap". */
  isTwoWaySwap?: boolean;
  /** Something speaks against it. */
  isError?: boolean;
  swapDisplayStatus?: SwapDisplayStatusType;
  onRemove?: () => void;
};

/** The bar at the top of a swap's card. */
export function SwapCardHeader({
  isTwoWaySwap,
  isError = false,
  swapDisplayStatus,
  onRemove,
}: SwapCardHeaderProps) {
  return (
    <View style={[styles.bar, isError && styles.blocked]}>
      {isTwoWaySwap !== undefined && (
        <SwapDirectionIcon color={Colors.White} isTwoWaySwap={isTwoWaySwap} />
      )}
      <DozaraText style={styles.text}>{swapKindText(isTwoWaySwap, isError)}</DozaraText>
      {swapDisplayStatus !== undefined && swapDisplayStatus !== SwapDisplayStatusType.Invalid && (
        <View style={styles.status}>
          <SwapStatusIcon swapDisplayStatus={swapDisplayStatus} />
        </View>
      )}
      {onRemove && (
        <IconButton name="Remove" onPress={onRemove} style={styles.remove}>
          <DozaraIcon
            iconName="trash-o"
            iconSize="20px"
            iconType={IconType.FontAwesome5}
            overrideColor={Colors.White}
          />
        </IconButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    backgroundColor: appTheme.colors.strong.primary,
  },
  blocked: { backgroundColor: appTheme.colors.strong.danger },
  text: { flex: 1, color: Colors.White, fontWeight: 'bold' },
  /** Its colours can't be told from the bar's. */
  status: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: Colors.White,
  },
  remove: { marginRight: -10, backgroundColor: appTheme.colors.strong.danger },
});
