import { useNoClickAfterSwipe } from 'app/platform/screen/swipeClicks';
import { Children, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Colors } from '../theme/colors';

const SETTLE_MS = 180;
const SWIPE_START = 12;
/** A swipe removes the row only from half of its width on, and clearly past the buttons. */
const REMOVE_SHARE = 0.5;
const REMOVE_MARGIN = 40;

type SwipeableRowProps = {
  /** For a list that uses its rows again: the one before may stand open, which another item doesn't. */
  itemKey?: string | number;
  children: ReactNode;
  /** Revealed by a swipe to the left, or when one of them takes the keyboard's focus. */
  rightButtons: ReactNode[];
  rightButtonWidth: number;
  swipeLeftToRemove?: boolean;
  onRemove?: () => void;
  onSwipeStart?: () => void;
  onSwipeRelease?: () => void;
};

export function SwipeableRow({
  itemKey,
  children,
  rightButtons,
  rightButtonWidth,
  swipeLeftToRemove = false,
  onRemove,
  onSwipeStart,
  onSwipeRelease,
}: SwipeableRowProps) {
  const [opened, setOpened] = useState<{ itemKey?: string | number }>();
  const [takeovers, setTakeovers] = useState(0);
  const isOpen = opened !== undefined;
  if (isOpen && opened.itemKey !== itemKey) {
    setOpened(undefined);
    setTakeovers(takeovers + 1);
  }
  const offset = useSharedValue(0);
  const offsetAtStart = useSharedValue(0);
  const isFollowing = useSharedValue(false);
  const rowWidth = useSharedValue(0);
  const openOffset = -rightButtons.length * rightButtonWidth;

  useLayoutEffect(
    function closeForAnotherItem() {
      offset.value = 0;
      // The item may have left the list under a finger, whose swipe was not meant for this one.
      isFollowing.value = false;
    },
    [itemKey, offset, isFollowing],
  );

  const settle = (shouldOpen: boolean) => {
    offset.value = withTiming(shouldOpen ? openOffset : 0, { duration: SETTLE_MS });
    setOpened(shouldOpen ? { itemKey } : undefined);
  };
  const content = useRef<HostInstance>(null);
  const wasSwiped = useRef(false);
  useNoClickAfterSwipe(content, wasSwiped);
  const start = () => {
    wasSwiped.current = true;
    onSwipeStart?.();
  };
  const release = (isRemoved: boolean, shouldOpen: boolean) => {
    settle(shouldOpen && !isRemoved);
    onSwipeRelease?.();
    if (isRemoved) onRemove?.();
  };

  const pan = usePanGesture({
    // A closed row leaves swipes to the right to the drawer.
    activeOffsetX: isOpen ? [-SWIPE_START, SWIPE_START] : -SWIPE_START,
    failOffsetY: [-SWIPE_START, SWIPE_START],
    onActivate: () => {
      'worklet';
      offsetAtStart.value = offset.value;
      isFollowing.value = true;
      scheduleOnRN(start);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      if (!isFollowing.value) return;
      const furthest = swipeLeftToRemove ? -rowWidth.value : openOffset;
      offset.value = Math.min(0, Math.max(furthest, offsetAtStart.value + translationX));
    },
    onDeactivate: ({ canceled }) => {
      'worklet';
      const removeOffset = Math.min(openOffset - REMOVE_MARGIN, -rowWidth.value * REMOVE_SHARE);
      const isRemoved = swipeLeftToRemove && !canceled && offset.value <= removeOffset;
      scheduleOnRN(release, isRemoved, offset.value < openOffset / 2);
    },
  });
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  // Fractions of a pixel would let the edges of covered buttons shine through.
  const reveal = useAnimatedStyle(() => ({ opacity: offset.value < 0 ? 1 : 0 }));

  return (
    <View
      onLayout={({ nativeEvent }) => {
        rowWidth.value = nativeEvent.layout.width;
      }}
      style={styles.row}
    >
      <GestureDetector gesture={pan}>
        <Animated.View style={[styles.content, slide]}>
          <View ref={content}>{children}</View>
        </Animated.View>
      </GestureDetector>
      <Animated.View
        // The button with the focus would act on another item.
        key={takeovers}
        onBlur={() => settle(false)}
        onFocus={() => settle(true)}
        style={[styles.buttons, reveal]}
      >
        {Children.map(rightButtons, (button) => (
          <View style={{ width: rightButtonWidth }}>{button}</View>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  buttons: { ...StyleSheet.absoluteFill, flexDirection: 'row', justifyContent: 'flex-end' },
  /** Above its buttons, which are read after it. */
  content: { zIndex: 1, backgroundColor: Colors.White },
});
