import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { ProgressBar } from '../loading/ProgressBar';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { TouchButton } from './TouchButton';

const CIRCLE_WIDTH = 40;
const CORNER_RADIUS = 6;
/** How much the corner radius would grow if the width shrank to nothing. */
const RADIUS_GAIN = 42;

type AnimatedButtonProps = {
  text?: string;
  width?: number;
  duration?: number;
  backgroundColor?: string;
  fontColor?: string;
  spinnerColor?: string;
  spinner?: boolean;
  formCircle?: boolean;
  /** Switching it on shrinks the button into a circle with a spinner, for good. */
  startAnimation?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  rippleColor?: string;
};

export function AnimatedButton({
  text = '',
  width = 140,
  duration = 500,
  backgroundColor = appTheme.colors.strong.success,
  fontColor = Colors.White,
  spinnerColor = Colors.White,
  spinner = false,
  formCircle = true,
  startAnimation = false,
  disabled,
  onPress,
  rippleColor,
}: AnimatedButtonProps) {
  const [fullWidth] = useState(width);
  const [animatedWidth] = useState(() => new Animated.Value(width));
  const [hasStarted, setHasStarted] = useState(false);
  const wasAnimating = useRef(startAnimation);

  useEffect(
    function shrinkWhenSwitchedOn() {
      const isSwitchedOn = startAnimation && !wasAnimating.current;
      wasAnimating.current = startAnimation;
      if (!isSwitchedOn) return;
      setHasStarted(true);
      Animated.timing(animatedWidth, {
        toValue: CIRCLE_WIDTH,
        duration,
        easing: Easing.linear,
        useNativeDriver: false,
      }).start();
    },
    [startAnimation, animatedWidth, duration],
  );

  const borderRadius = formCircle
    ? animatedWidth.interpolate({
        inputRange: [0, fullWidth],
        outputRange: [CORNER_RADIUS + RADIUS_GAIN, CORNER_RADIUS],
      })
    : CORNER_RADIUS;

  return (
    <TouchButton
      accessibilityLabel={text}
      disabled={disabled}
      onPress={() => onPress?.()}
      rippleColor={rippleColor}
      style={styles.center}
    >
      <View style={styles.row}>
        <Animated.View
          style={[styles.box, { backgroundColor, borderRadius, width: animatedWidth }]}
        >
          {spinner || hasStarted ? (
            <ProgressBar color={spinnerColor} style={styles.spinner} />
          ) : (
            <DozaraText style={[styles.text, { color: fontColor }]}>{text}</DozaraText>
          )}
        </Animated.View>
      </View>
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  row: { height: 45, flexDirection: 'row' },
  box: { alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 21, height: 21, alignSelf: 'center' },
  text: { fontSize: 14, textAlign: 'center' },
});
