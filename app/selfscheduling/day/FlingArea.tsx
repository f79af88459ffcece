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
  const start = useRef(0);
  const wasFlung = useRef(false);
  useNoClickAfterSwipe(content, wasFlung);

  function fling(recognized: 1 | -1, x: number) {
    wasFlung.current = true;
    // A browser goes by the last moments of a gesture: a finger that slows down seems to turn round.
    const direction = (Math.sign(start.current - x) || recognized) as 1 | -1;
    if (onFling(direction)) return;
    const furthest = direction === 1 ? -start.current / 4 : (width - start.current) / 4;
    runRubberBandAnimation(offset, furthest);
  }
  const gestureTo = (direction: 1 | -1) => ({
    direction: direction === 1 ? Directions.LEFT : Directions.RIGHT,
    runOnJS: true,
    onBegin({ x }: { x: number }) {
      start.current = x;
    },
    onActivate: ({ x }: { x: number }) => fling(direction, x),
  });
  const toNext = useFlingGesture(gestureTo(1));
  const toPrevious = useFlingGesture(gestureTo(-1));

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
