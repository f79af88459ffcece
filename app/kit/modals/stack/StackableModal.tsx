import { useBackPress } from 'app/platform/device/useBackPress';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { Pressable } from '../../taps/Pressable';
import { useWayBack } from '../../taps/readerPlace';
import { FocusKeeper } from '../FocusKeeper';
import { startTransition } from '../transition';

export type StackableModalProps = {
  isVisible: boolean;
  showBackdrop?: boolean;
  backdropColor?: string;
  backdropOpacity?: number;
  animationType?: 'slide' | 'fade' | 'none';
  animationDuration?: number;
  backdropAnimationDuration?: number;
  position?: 'center' | 'bottom' | 'top';
  /** How far a sliding body travels; the window's height unless given. */
  contentHeight?: number;
  onBackButtonPress?: () => void;
  onBackdropPress?: () => void;
  onShow?: () => void;
  onHide?: () => void;
  children?: ReactNode;
};

const ANIMATION_MS = 300;

/** The frame of one modal. Only its body and its backdrop take touches. */
export function StackableModal({
  isVisible,
  showBackdrop = true,
  backdropColor = 'black',
  backdropOpacity = 0.7,
  animationType = 'slide',
  animationDuration = ANIMATION_MS,
  backdropAnimationDuration = ANIMATION_MS,
  position = 'center',
  contentHeight,
  onBackButtonPress,
  onBackdropPress,
  onShow,
  onHide,
  children,
}: StackableModalProps) {
  const { height: windowHeight } = useWindowDimensions();
  const [body] = useState(() => new Animated.Value(0));
  const [backdrop] = useState(() => new Animated.Value(0));
  const hasAnimation = animationType === 'slide' || animationType === 'fade';

  const startBackdrop = useEffectEvent((end: number) =>
    startTransition(backdrop, end, backdropAnimationDuration),
  );
  const startBody = useEffectEvent((end: number, onEnd: () => void) =>
    startTransition(body, end, hasAnimation ? animationDuration : 0, onEnd),
  );
  const reportShown = useEffectEvent(() => onShow?.());
  const reportHidden = useEffectEvent(() => onHide?.());

  useEffect(
    function showOrHide() {
      // A modal settled before it was ever drawn arrives invisible, and must still report that.
      const stopBackdrop = startBackdrop(isVisible ? 1 : 0);
      const stopBody = isVisible
        ? startBody(1, () => reportShown())
        : startBody(0, () => reportHidden());
      return () => {
        stopBackdrop();
        stopBody();
      };
    },
    [isVisible],
  );

  useWayBack(showBackdrop && isVisible);
  // A banner leaves the back button to the page that it lies on.
  useBackPress(showBackdrop || !!onBackButtonPress, () => isVisible && onBackButtonPress?.());

  return (
    <FocusKeeper isActive={showBackdrop && isVisible}>
      {showBackdrop && (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              backgroundColor: backdropColor,
              opacity: backdrop.interpolate({
                inputRange: [0, 1],
                outputRange: [0, backdropOpacity],
              }),
            },
          ]}
        >
          <Pressable
            accessible={false}
            onPress={() => onBackdropPress?.()}
            style={styles.fill}
            testID="Modal:Backdrop"
          />
        </Animated.View>
      )}
      <KeyboardAvoidingView
        behavior="padding"
        // A banner finds its place by itself.
        enabled={showBackdrop}
        onAccessibilityEscape={onBackButtonPress}
        pointerEvents="box-none"
        style={styles.fill}
      >
        <Animated.View
          pointerEvents="box-none"
          style={[
            styles.body,
            positionStyles[position],
            animationType === 'fade' && { opacity: body },
            animationType === 'slide' && {
              transform: [
                {
                  translateY: body.interpolate({
                    inputRange: [0, 1],
                    outputRange: [contentHeight ?? windowHeight, 0],
                  }),
                },
              ],
            },
          ]}
        >
          {children}
        </Animated.View>
      </KeyboardAvoidingView>
    </FocusKeeper>
  );
}

const positionStyles: Record<NonNullable<StackableModalProps['position']>, ViewStyle> = {
  center: { alignItems: 'center', justifyContent: 'center' },
  bottom: { alignItems: 'flex-end', justifyContent: 'center' },
  top: { alignItems: 'flex-start' },
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { flex: 1, flexDirection: 'row' },
});
