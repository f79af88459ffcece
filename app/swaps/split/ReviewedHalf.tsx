import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import {
  Colors,
  DozaraText,
  DozaraTextInput,
  MIN_TOUCH_SIZE,
  NO_FOCUS_RING,
  TouchButton,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { isPriorityShiftWarningEnabled } from '../market/posting/isPriorityShiftWarningEnabled';
import { SwapAvailableShiftPriorityToggles } from '../market/posting/SwapAvailableShiftPriorityToggles';
import { WarningLine } from '../market/WarningLine';
import type { SwappedEntry } from '../state';
import { SwapSplitShiftBar } from './SwapSplitShiftBar';
import { SwapSplitShiftSummary } from './SwapSplitShiftSummary';
import type { Half } from './splitWizard';
import { type ShiftHalf, SplitShiftActionType } from './submitSplitShift';

type ReviewedHalfProps = {
  half: Half;
  scheduleEntry: SwappedEntry;
  chosen: ShiftHalf;
  error?: string | null;
  onChange: (changes: Partial<ShiftHalf>) => void;
  /** Back to where it was chosen. */
  onPress: () => void;
};

export function ReviewedHalf(props: ReviewedHalfProps) {
  const { half, scheduleEntry, chosen, error, onChange, onPress } = props;
  const { AvailableShiftPriority: priority } = scheduleEntry;
  const arePrioritiesEnabled = useIsOn(FeatureKey.MobilePriorityAvailableShifts);
  const isOffered = chosen.actionType === SplitShiftActionType.AvailableShift;
  const isExpiring =
    isOffered &&
    isPriorityShiftWarningEnabled(arePrioritiesEnabled, SwapMarketSwapType.OneWay, priority);

  return (
    <View style={styles.half}>
      <TouchButton onPress={onPress} style={styles.summary}>
        <SwapSplitShiftSummary chosen={chosen} scheduleEntry={scheduleEntry} />
        {isExpiring && <WarningLine text="Posting will expire when shift ends" />}
        {error && <DozaraText style={styles.error}>{error}</DozaraText>}
        <SwapSplitShiftBar half={half} scheduleEntry={scheduleEntry} />
      </TouchButton>
      {arePrioritiesEnabled && isOffered && (
        <SwapAvailableShiftPriorityToggles
          availableShiftPriority={priority}
          isBypassingThreshold={chosen.isBypassShiftRemovalThreshold}
          isForcingFirstCome={chosen.isForceFirstComeFirstServed}
          onToggleAllowBypassShiftRemovalThreshold={(isOn) =>
            onChange({ isBypassShiftRemovalThreshold: isOn })
          }
          onToggleForceFirstComeFirstServeEnabled={(isOn) =>
            onChange({ isForceFirstComeFirstServed: isOn })
          }
        />
      )}
      {chosen.actionType !== SplitShiftActionType.Keep && (
        <View>
          <DozaraText style={styles.bold}>Notes</DozaraText>
          <DozaraTextInput
            accessibilityLabel={`Notes, ${half} shift`}
            maxLength={200}
            multiline
            numberOfLines={1}
            onChangeText={(notes) => onChange({ notes })}
            placeholder="(Tap to add)"
            style={styles.notes}
            submitBehavior="blurAndSubmit"
            value={chosen.notes ?? ''}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  half: { gap: 12, padding: 15 },
  summary: { gap: 8 },
  bold: { fontWeight: 'bold' },
  error: { color: Colors.Danger, fontWeight: 'bold' },
  notes: {
    minHeight: MIN_TOUCH_SIZE,
    paddingVertical: 11,
    borderBottomWidth: 1,
    borderBottomColor: Colors.MediumGrey,
    fontSize: 16,
    ...NO_FOCUS_RING,
  },
});
