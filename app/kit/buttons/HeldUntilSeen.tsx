import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

const TIME_TO_SEE_MS = 700;

type HeldUntilSeenProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/**
 * Whoever taps a row twice because nothing seems to happen must not press what has come in its place:
 * for buttons that decide or send something without another question.
 */
export function HeldUntilSeen({ children, style }: HeldUntilSeenProps) {
  const [isSeen, setIsSeen] = useState(false);
  useEffect(function waitForEyes() {
    const timer = setTimeout(() => setIsSeen(true), TIME_TO_SEE_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View pointerEvents={isSeen ? 'auto' : 'none'} style={style}>
      {children}
    </View>
  );
}
