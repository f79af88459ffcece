import { useBackPress } from 'app/platform/device/useBackPress';
import { useEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import {
  Animated,
  type ModalProps,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { FocusKeeper } from './FocusKeeper';
import { startTransition } from './transition';

type ModalWindowProps = Omit<ModalProps, 'onRequestClose'> & {
  /** Escape, or the browser's back button. */
  onRequestClose?: () => void;
};

const ANIMATION_MS = 250;

/**
 * Lies above all that is open, as a window of a phone does. The one of `react-native-web` knows nothing of "Back", and
 * holds on to the keys while it fades away: the screen that asks for the PIN wouldn't get them.
 */
export function ModalWindow({
  visible = false,
  accessibilityLabel,
  animationType = 'none',
  onRequestClose,
  children,
}: ModalWindowProps) {
  const { height } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(visible);
  if (visible && !isDrawn) setIsDrawn(true);
  const duration = animationType === 'none' ? 0 : ANIMATION_MS;

  useEffect(
    function comeOrGo() {
      return startTransition(progress, visible ? 1 : 0, duration, () => setIsDrawn(visible));
    },
    [visible, progress, duration],
  );
  useBackPress(visible, () => onRequestClose?.());

  if (!isDrawn) return null;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return createPortal(
    <Animated.View
      pointerEvents={visible ? 'auto' : 'none'}
      style={[
        styles.window,
        animationType === 'slide' ? { transform: [{ translateY }] } : { opacity: progress },
      ]}
    >
      <FocusKeeper isActive={visible} name={accessibilityLabel}>
        {children}
      </FocusKeeper>
    </Animated.View>,
    document.body,
  );
}

const styles = StyleSheet.create({
  // The types know no "fixed": there is none on phones.
  window: { ...StyleSheet.absoluteFill, position: 'fixed' as ViewStyle['position'], zIndex: 9999 },
});
