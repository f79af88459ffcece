import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** Browsers animate by themselves: the library for it is a third of the program. */
export function Pulse({ style }: { style: StyleProp<ViewStyle> }) {
  return <View style={[styles.pulse, style]} />;
}

const styles = StyleSheet.create({
  pulse: {
    animationKeyframes: { '50%': { opacity: 0.4 } },
    animationDuration: '1500ms',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
