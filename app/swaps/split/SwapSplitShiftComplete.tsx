import { Colors, CommonKeyboardAwareScrollView, HeardText } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { ReviewedHalf } from './ReviewedHalf';
import { halvesOf, type SplitEntry } from './splitHalves';
import { refusedHalves, type SplitEvent, type SplitWizard } from './splitWizard';

type SwapSplitShiftCompleteProps = {
  scheduleEntry: SplitEntry;
  wizard: SplitWizard;
  tell: (event: SplitEvent) => void;
};

/** Both halves, before they are sent. */
export function SwapSplitShiftComplete({
  scheduleEntry,
  wizard,
  tell,
}: SwapSplitShiftCompleteProps) {
  const halves = halvesOf(scheduleEntry, wizard.splitTime);
  const refused = refusedHalves(wizard);
  return (
    <CommonKeyboardAwareScrollView>
      {refused && (
        <HeardText kind="state" style={styles.refused}>
          {`To submit, choose ${refused} anew`}
        </HeardText>
      )}
      <ReviewedHalf
        chosen={wizard.first}
        error={wizard.errors.first}
        half="first"
        onChange={(changes) => tell({ type: 'wrote', half: 'first', changes })}
        onPress={() => tell({ type: 'jumpedTo', step: 1 })}
        scheduleEntry={halves.first}
      />
      <View style={styles.rule} />
      <ReviewedHalf
        chosen={wizard.second}
        error={wizard.errors.second}
        half="second"
        onChange={(changes) => tell({ type: 'wrote', half: 'second', changes })}
        onPress={() => tell({ type: 'jumpedTo', step: 2 })}
        scheduleEntry={halves.second}
      />
    </CommonKeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  refused: { paddingTop: 15, paddingHorizontal: 15, color: Colors.DarkGrey, textAlign: 'center' },
  rule: { borderTopWidth: 1, borderTopColor: Colors.MediumLightGrey },
});
