import {
  DozaraIcon,
  FontAwesome5ProIconNames,
  IconColorType,
  IconStyle,
  IconType,
  MIN_TOUCH_SIZE,
} from 'app/kit';
import { RouteKey, triggerNavButtonEvent } from 'app/session/navigation';
import { useContext } from 'react';
import { Pressable, StyleSheet } from 'react-native';

/** The action that the page receives. */
export const SEND = 'SEND';

export function SendButton({ isEnabled }: { isEnabled: boolean }) {
  const routeKey = useContext(RouteKey);
  return (
    <Pressable
      accessibilityLabel="Send"
      accessibilityRole="button"
      disabled={!isEnabled}
      hitSlop={10}
      onPress={() => triggerNavButtonEvent(routeKey, SEND)}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <DozaraIcon
        fa5Style={IconStyle.Solid}
        iconColor={isEnabled ? IconColorType.LIGHT : IconColorType.DISABLED}
        iconName={FontAwesome5ProIconNames.SendMessage}
        iconSize={6}
        iconType={IconType.FontAwesome5Pro}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.4 },
});
