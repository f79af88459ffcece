import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

const TIME_TO_SEE_MS = 700;

type HeldUntilSeenProps = {
  children: ReactNode;
  /** What the buttons are and where they lie: another one has to be seen anew. */
  of?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * Whoever taps a row twice because nothing seems to happen must not press what has come in its place:
 * for buttons that decide or send something without another question.
 */
export function HeldUntilSeen({ children, of = '', style }: HeldUntilSeenProps) {
  const [seen, setSeen] = useState<string>();
  useEffect(
    function waitForEyes() {
      const timer = setTimeout(() => setSeen(of), TIME_TO_SEE_MS);
      return () => clearTimeout(timer);
    },
    [of],
  );
  return (
    <View pointerEvents={seen === of ? 'auto' : 'none'} style={style}>
      {children}
    </View>
  );
}
