import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import { appTheme, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { SwapStatusIcon } from '../cards/SwapStatusIcon';
import type { SwapDetails } from '../state';

const { Approved, StaffRejected, AdminRejected, Invalid } = SwapDisplayStatusType;

function getSwapStatusColor(status: SwapDisplayStatusType): string {
  const { success, danger, warning } = appTheme.colors;
  if (status === Approved) return success[100];
  return [StaffRejected, AdminRejected].includes(status) ? danger[100] : warning[100];
}

/** What became of a swap, in the service's own words. */
export function SwapStatusRow({
  swap: { SwapDisplayStatus: status, Status },
}: {
  swap: SwapDetails;
}) {
  if (status === Invalid) return null;
  return (
    <View style={[styles.row, { backgroundColor: getSwapStatusColor(status) }]}>
      <SwapStatusIcon swapDisplayStatus={status} />
      <DozaraText style={styles.text}>{Status}</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 10,
  },
  text: { fontWeight: 'bold' },
});
