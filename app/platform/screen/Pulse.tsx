import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

/** Fades and comes back, for as long as it stands there. */
export function Pulse({ style }: { style: StyleProp<ViewStyle> }) {
  return <Animated.View style={[PULSE, style]} />;
}

const PULSE = {
  animationName: { '50%': { opacity: 0.4 } },
  animationDuration: '1500ms',
  animationIterationCount: 'infinite',
} as const;
