import { startTransition } from 'app/kit';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

const SLIDE_MS = 250;

/** Pages that lie side by side, of which only the one in view is drawn. The next comes in from its side. */
export function StepPages({ step, children }: { step: number; children: ReactNode }) {
  const [shown, setShown] = useState({ step, side: 0 });
  if (shown.step !== step) setShown({ step, side: Math.sign(step - shown.step) });
  return (
    <View style={styles.frame}>
      <Page key={shown.step} side={shown.side}>
        {children}
      </Page>
    </View>
  );
}

function Page({ side, children }: { side: number; children: ReactNode }) {
  const { width } = useWindowDimensions();
  const [translateX] = useState(() => new Animated.Value(side * width));

  useEffect(
    function slideIn() {
      return startTransition(translateX, 0, SLIDE_MS);
    },
    [translateX],
  );
  return (
    <Animated.View style={[styles.page, { transform: [{ translateX }] }]}>{children}</Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  page: { flex: 1 },
});
