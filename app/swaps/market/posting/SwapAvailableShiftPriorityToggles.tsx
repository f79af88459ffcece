import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { DozaraSwitch, DozaraText, SAID_BY_CONTROL, SwitchSize } from 'app/kit';
import type { AvailableShiftPriority } from 'app/schedule/state';
import { Platform, StyleSheet, View } from 'react-native';

type PriorityTogglesProps = {
  availableShiftPriority: AvailableShiftPriority | undefined;
  isBypassingThreshold: boolean;
  isForcingFirstCome: boolean;
  onToggleAllowBypassShiftRemovalThreshold: (isOn: boolean) => void;
  onToggleForceFirstComeFirstServeEnabled: (isOn: boolean) => void;
};

/** How a shift is offered to everybody, where the company leaves the choice. */
export function SwapAvailableShiftPriorityToggles({
  availableShiftPriority: priority,
  isBypassingThreshold,
  isForcingFirstCome,
  onToggleAllowBypassShiftRemovalThreshold: onToggleBypass,
  onToggleForceFirstComeFirstServeEnabled: onToggleForce,
}: PriorityTogglesProps) {
  const areRulesApplied = useIsOn(FeatureKey.PriorityAvailableShiftValidationConfiguration);
  if (!priority?.IsPriorityAvailableShiftOptionsEnabled) return null;

  const { PriorityAvailableShiftsLabel: label } = priority;
  const rules = areRulesApplied ? ` & Apply ${label} Validation Rules` : '';
  const bypass = (
    <Toggle
      isDisabled={priority.IsShiftRemovalThresholdOverrideEnabled}
      isOn={isBypassingThreshold}
      label={`Bypass Shift Removal Threshold${rules}`}
      onToggle={onToggleBypass}
    />
  );
  return (
    <View style={styles.toggles}>
      <DozaraText style={styles.heading}>Send as {label}</DozaraText>
      {!areRulesApplied && bypass}
      <Toggle
        isOn={isForcingFirstCome}
        label="Force First Come, First Serve"
        onToggle={onToggleForce}
      />
      {areRulesApplied && bypass}
    </View>
  );
}

type ToggleProps = {
  label: string;
  isOn: boolean;
  isDisabled?: boolean;
  onToggle: (isOn: boolean) => void;
};

function Toggle({ label, isOn, isDisabled, onToggle }: ToggleProps) {
  return (
    <View style={styles.row}>
      <DozaraText {...SAID_BY_CONTROL} style={styles.label}>
        {label}
      </DozaraText>
      <DozaraSwitch
        isChecked={isOn}
        isDisabled={isDisabled}
        label={label}
        onToggle={() => onToggle(!isOn)}
        size={Platform.OS === 'android' ? SwitchSize.Medium : SwitchSize.Small}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  toggles: { gap: 8 },
  heading: { fontSize: 16, fontWeight: 'bold' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1, fontSize: 15 },
});
