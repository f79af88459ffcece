import { AccessibilityInfo, Animated, AppState, type EasingFunction, Platform } from 'react-native';

const GRACE_MS = 100;

let isReducedByPerson = false;

/** For what a library moves: `startTransition` asks by itself. */
export const isMotionReduced = () => isReducedByPerson;

/** Keeps to the person's choice of less movement from now on; returns how to stop. */
export function followMotionChoice(): () => void {
  const remember = (isReduced: boolean) => {
    isReducedByPerson = isReduced;
  };
  AccessibilityInfo.isReduceMotionEnabled().then(remember);
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', remember);
  return () => subscription?.remove();
}

/**
 * Animates `value` and calls `onEnd` exactly once, even when the system stops the animation half-way
 * or never runs it: a modal that fails to report its end would keep the back button dead for good.
 * The returned function stops the animation without that call.
 */
export function startTransition(
  value: Animated.Value,
  toValue: number,
  durationMs: number,
  onEnd: () => void = () => {},
  easing?: EasingFunction,
  /** False where the value moves what lies around it, such as a height. */
  canRunNatively = true,
): () => void {
  const isSeen = AppState.currentState !== 'background';
  if (durationMs <= 0 || isReducedByPerson || !isSeen) {
    value.setValue(toValue);
    onEnd();
    return () => {};
  }
  let isOver = false;
  const timer = setTimeout(end, durationMs + GRACE_MS);
  const animation = Animated.timing(value, {
    toValue,
    duration: durationMs,
    easing,
    useNativeDriver: canRunNatively && Platform.OS !== 'web',
  });
  animation.start(end);

  function end() {
    if (isOver) return;
    isOver = true;
    clearTimeout(timer);
    onEnd();
  }
  return () => {
    isOver = true;
    clearTimeout(timer);
    animation.stop();
  };
}
