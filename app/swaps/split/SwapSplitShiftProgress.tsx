import { Colors, DozaraIcon, DozaraText, IconType, lineBelow, Pressable } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { SplitStep } from './splitWizard';

const STEPS: readonly { step: SplitStep; label: string }[] = [
  { step: 0, label: 'Split Shift' },
  { step: 1, label: 'Shift 1' },
  { step: 2, label: 'Shift 2' },
  { step: 3, label: 'Review' },
];

type SwapSplitShiftProgressProps = { stepNumber: SplitStep; jumpToStep: (step: SplitStep) => void };

/** Where the person is. A press on a step that lies behind leads back to it. */
export function SwapSplitShiftProgress({ stepNumber, jumpToStep }: SwapSplitShiftProgressProps) {
  return (
    <View style={styles.bar}>
      {STEPS.map(({ step, label }) => (
        <Pressable
          accessibilityLabel={`${label}, ${stateOf(step, stepNumber)}`}
          accessibilityRole="button"
          aria-current={step === stepNumber ? 'step' : undefined}
          disabled={step >= stepNumber}
          key={step}
          onPress={() => jumpToStep(step)}
          style={styles.step}
        >
          {step > 0 && <View style={[styles.line, step > stepNumber && styles.ahead]} />}
          <View style={styles.marker}>
            {step === stepNumber ? (
              <DozaraIcon
                iconName="scissors"
                iconSize="22px"
                iconType={IconType.Entypo}
                overrideColor={Colors.LightBlue}
              />
            ) : (
              <View style={[styles.circle, step < stepNumber && styles.behind]} />
            )}
          </View>
          <DozaraText numberOfLines={1} style={styles.label}>
            {label}
          </DozaraText>
        </Pressable>
      ))}
    </View>
  );
}

function stateOf(step: SplitStep, current: SplitStep): string {
  if (step === current) return 'current step';
  return step < current ? 'done' : 'to come';
}

const MARKER_SIZE = 26;
const MARKER_TOP = 4;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingHorizontal: 12,
    ...lineBelow,
    backgroundColor: Colors.White,
  },
  step: { flex: 1, alignItems: 'center', minHeight: 50, paddingTop: MARKER_TOP },
  marker: {
    height: MARKER_SIZE,
    minWidth: MARKER_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: {
    width: 15,
    height: 15,
    borderWidth: 2,
    borderRadius: 8,
    borderColor: Colors.Blue,
    backgroundColor: Colors.White,
  },
  behind: { backgroundColor: Colors.Blue },
  /** From the marker of the step before to that of this one. */
  line: {
    position: 'absolute',
    top: MARKER_TOP + MARKER_SIZE / 2 - 1,
    // biome-ignore lint/plugin/noPercentPositions: a step has its share of the bar's width
    left: '-50%',
    // biome-ignore lint/plugin/noPercentPositions: the same
    right: '50%',
    marginHorizontal: MARKER_SIZE / 2,
    borderTopWidth: 2,
    borderColor: Colors.Blue,
  },
  ahead: { borderStyle: 'dotted' },
  label: { fontSize: 12 },
});
