import { SwapMarketSwapType } from 'app/foundation/sharedTypes';
import { DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { AvailableShiftsHeader } from '../../selection/AvailableShiftsHeader';
import type { SwappedEntry } from '../../state';

type SubmitHeaderProps = { scheduleEntry: SwappedEntry; swapMarketSwapType: SwapMarketSwapType };

/** What is posted, and how. */
export function AvailableShiftsSubmitHeader({
  scheduleEntry,
  swapMarketSwapType,
}: SubmitHeaderProps) {
  return (
    <View>
      <DozaraText accessibilityRole="header" style={styles.title}>
        You are posting:
      </DozaraText>
      <AvailableShiftsHeader postedAs={swapMarketSwapType} scheduleEntry={scheduleEntry} />
      <DozaraText style={styles.explanation}>
        {swapMarketSwapType === SwapMarketSwapType.OneWay
          ? 'Give this assignment away for others to pick up'
          : 'Receive swap offers in exchange for this assignment'}
      </DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingTop: 12, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  explanation: { padding: 14, fontSize: 15, textAlign: 'center' },
});
