import {
  appTheme,
  Colors,
  DozaraText,
  givesWay,
  lineBelow,
  MIN_TOUCH_SIZE,
  Pressable,
} from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type MakeGuidedRequestRowProps = {
  label: string;
  subLabel?: string;
  /** Stands there until there is a value, such as "Required". */
  placeholder?: string;
  /** The value: a text, or something that draws itself. */
  children?: ReactNode;
  onPress?: () => void;
  /** A press anywhere leads to the input that `children` hold. */
  hasInput?: boolean;
  testID?: string;
};

/** What is asked at the left, and its answer at the right. */
export function MakeGuidedRequestRow({
  label,
  subLabel,
  placeholder,
  children,
  onPress,
  hasInput = false,
  testID,
}: MakeGuidedRequestRowProps) {
  const isText = typeof children === 'string';
  const content = (
    <>
      <View style={subLabel && !isText ? givesWay : styles.labels}>
        <DozaraText style={rowStyles.label}>{label}</DozaraText>
        {subLabel && <DozaraText style={styles.subLabel}>{subLabel}</DozaraText>}
      </View>
      <View style={[styles.value, (isText || !subLabel) && styles.long]}>{renderValue()}</View>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      {...(hasInput ? PASSED_OVER : BUTTON)}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={testID}
    >
      {content}
    </Pressable>
  );

  function renderValue() {
    if (!children) return <DozaraText style={rowStyles.placeholder}>{placeholder}</DozaraText>;
    if (!isText) return children;
    return <DozaraText style={rowStyles.text}>{children}</DozaraText>;
  }
}

/** For screen readers and keyboards, which find the input by itself. */
const PASSED_OVER = { accessible: false } as const;
const BUTTON = { accessibilityRole: 'button' } as const;

export const rowStyles = StyleSheet.create({
  label: { fontSize: 16, fontWeight: 'bold' },
  text: { color: Colors.Black, fontSize: 16, textAlign: 'right' },
  placeholder: { color: appTheme.colors.muted[500], fontSize: 16, textAlign: 'right' },
});

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 14,
    ...lineBelow,
    backgroundColor: Colors.White,
  },
  pressed: { backgroundColor: Colors.SmokeyWhite },
  labels: { flexShrink: 1 },
  subLabel: { color: appTheme.colors.muted[500], fontSize: 12, fontStyle: 'italic' },
  /** A long label leaves room for a switch. */
  value: { minWidth: MIN_TOUCH_SIZE, flexGrow: 1, flexShrink: 1, alignItems: 'flex-end' },
  long: { flexShrink: givesWay.flexShrink },
});
