import { type ComponentProps, type ReactNode, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import { IconButton } from '../buttons/IconButton';
import { DozaraIcon } from '../icons/DozaraIcon';
import { IconType } from '../icons/iconTypes';
import { startTransition } from '../modals/transition';

const SWIPE_START = 10;
const SWIPE_ENOUGH = 70;
const SWIPE_END = 1400;
const SETTLE_MS = 180;
/** A browser would mark the text instead. */
const UNMARKED: object = { userSelect: 'none' };

type MessageFrameProps = Omit<ComponentProps<typeof Animated.View>, 'children'> & {
  children: ReactNode;
  /** Beside the icon that closes it. */
  buttons?: ReactNode;
  /** Of the icon that closes it. */
  iconColor: string;
  /** Always the same one for a message. */
  onClose: () => void;
};

/** Whoever needs what lies under a message presses it away, or swipes it to either side. */
export function MessageFrame({
  iconColor,
  onClose,
  style,
  children,
  buttons,
  ...props
}: MessageFrameProps) {
  const { offset, swipeHandlers } = useSwipedAway(onClose);
  return (
    <Animated.View
      {...props}
      {...swipeHandlers}
      style={[style, UNMARKED, { transform: [{ translateX: offset }] }]}
    >
      {children}
      <View style={styles.end}>
        {buttons}
        <IconButton name="Close" onPress={onClose} testID="Toast:Close">
          <DozaraIcon
            iconName="close"
            iconSize="18px"
            iconType={IconType.Material}
            overrideColor={iconColor}
          />
        </IconButton>
      </View>
    </Animated.View>
  );
}

function useSwipedAway(onAway: () => void) {
  const [offset] = useState(() => new Animated.Value(0));
  const [{ panHandlers }] = useState(() => {
    const settle = (distance: number) => {
      if (Math.abs(distance) < SWIPE_ENOUGH) startTransition(offset, 0, SETTLE_MS);
      else startTransition(offset, Math.sign(distance) * SWIPE_END, SETTLE_MS, onAway);
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
        Math.abs(dx) > SWIPE_START && Math.abs(dx) > Math.abs(dy),
      onPanResponderMove: (_event, { dx }) => offset.setValue(dx),
      onPanResponderRelease: (_event, { dx }) => settle(dx),
      onPanResponderTerminate: () => settle(0),
    });
  });
  return { offset, swipeHandlers: panHandlers };
}

const styles = StyleSheet.create({ end: { flexDirection: 'row', marginLeft: 'auto' } });
