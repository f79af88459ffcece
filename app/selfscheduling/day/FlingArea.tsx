import { useNoClickAfterSwipe } from 'app/platform/screen/swipeClicks';
import { type ReactNode, useRef, useState } from 'react';
import { Animated, type HostInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  Directions,
  GestureDetector,
  useCompetingGestures,
  useFlingGesture,
} from 'react-native-gesture-handler';

type FlingAreaProps = {
  /** To the next page, or the one before; false: there is none. */
  onFling: (direction: 1 | -1) => boolean;
  children: ReactNode;
};

/** Against the last page, what was flung springs back. */
export function FlingArea({ onFling, children }: FlingAreaProps) {
  const { width } = useWindowDimensions();
  const [offset] = useState(() => new Animated.Value(0));
  const content = useRef<HostInstance>(null);
  const wasFlung = useRef(false);
  useNoClickAfterSwipe(content, wasFlung);

  function fling(direction: 1 | -1, x: number) {
    wasFlung.current = true;
    if (!onFling(direction))
      runRubberBandAnimation(offset, direction === 1 ? -x / 4 : (width - x) / 4);
  }
  const toNext = useFlingGesture({
    direction: Directions.LEFT,
    runOnJS: true,
    onActivate: ({ x }) => fling(1, x),
  });
  const toPrevious = useFlingGesture({
    direction: Directions.RIGHT,
    runOnJS: true,
    onActivate: ({ x }) => fling(-1, x),
  });

  return (
    <GestureDetector gesture={useCompetingGestures(toNext, toPrevious)} touchAction="pan-y">
      <Animated.View style={[styles.area, { transform: [{ translateX: offset }] }]}>
        <View ref={content} style={styles.area}>
          {children}
        </View>
      </Animated.View>
    </GestureDetector>
  );
}

const SPEED = 200;

function runRubberBandAnimation(offset: Animated.Value, furthest: number) {
  const springTo = (toValue: number) =>
    Animated.spring(offset, { toValue, speed: SPEED, useNativeDriver: true });
  Animated.sequence([springTo(furthest), springTo(0)]).start();
}

const styles = StyleSheet.create({ area: { flex: 1 } });
