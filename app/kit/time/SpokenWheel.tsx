import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type SpokenWheelProps<Value> = {
  name: string;
  rows: readonly Value[];
  selected: Value;
  onSelect: (value: Value) => void;
  format: (value: Value) => string;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The wheels of iOS don't say what they set. VoiceOver turns this one by a swipe up or down. */
export function SpokenWheel<Value>({
  name,
  rows,
  selected,
  onSelect,
  format,
  style,
  children,
}: SpokenWheelProps<Value>) {
  function turn(action: string) {
    const next = rows[rows.indexOf(selected) + (action === 'increment' ? 1 : -1)];
    if (next !== undefined) onSelect(next);
  }
  return (
    <View
      accessibilityLabel={name}
      accessibilityRole="adjustable"
      accessibilityValue={{ text: format(selected) }}
      accessible
      onAccessibilityAction={({ nativeEvent }) => turn(nativeEvent.actionName)}
      style={style}
    >
      {children}
    </View>
  );
}
