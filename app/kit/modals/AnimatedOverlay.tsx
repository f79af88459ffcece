import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Dimensions, Easing, Modal, StyleSheet } from 'react-native';
import { Colors } from '../theme/colors';
import { startTransition } from './transition';

type OverlayOptions = {
  top: number;
  left: number;
  initialWidth: number;
  initialHeight: number;
  backgroundColor?: string;
};

type AnimatedOverlayProps = {
  showOverlay: boolean;
  overlayOptions?: OverlayOptions;
  overlayColor?: string;
  onOverlayVisible?: () => void;
};

const GROW_MS = 700;
const REST_MS = 50;
const { width, height } = Dimensions.get('window');
const WINDOW_DIAGONAL = Math.hypot(width, height);
const OUT_OF_SIGHT: OverlayOptions = {
  top: -500,
  left: -500,
  initialWidth: 0,
  initialHeight: 0,
  backgroundColor: Colors.Transparent,
};

/** A circle that grows from a given spot until it covers the screen, and then stays. */
export function AnimatedOverlay({
  showOverlay,
  overlayOptions,
  overlayColor,
  onOverlayVisible,
}: AnimatedOverlayProps) {
  const [isVisible, setIsVisible] = useState(false);
  const [circle, setCircle] = useState(OUT_OF_SIGHT);
  const [scale] = useState(() => new Animated.Value(1));
  const previous = useRef({ showOverlay, overlayOptions });
  const reportVisible = useEffectEvent(() => onOverlayVisible?.());

  useEffect(
    function growWhenSwitchedOn() {
      const before = previous.current;
      previous.current = { showOverlay, overlayOptions };
      const isSwitchedOn = showOverlay && !before.showOverlay;
      if (!isSwitchedOn || !before.overlayOptions || !overlayOptions) return;
      setCircle(overlayOptions);
      setIsVisible(true);
      startTransition(
        scale,
        WINDOW_DIAGONAL / (overlayOptions.initialHeight / 2),
        GROW_MS,
        () => setTimeout(() => reportVisible(), REST_MS),
        Easing.circle,
      );
    },
    [showOverlay, overlayOptions, scale],
  );

  return (
    <Modal animationType="fade" onRequestClose={() => {}} transparent visible={isVisible}>
      <Animated.View
        style={[
          styles.circle,
          {
            top: circle.top,
            left: circle.left,
            width: circle.initialHeight,
            height: circle.initialHeight,
            borderRadius: circle.initialHeight,
            backgroundColor: overlayColor,
            transform: [{ scale }],
          },
        ]}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({ circle: { position: 'absolute', elevation: 1, zIndex: 1 } });
