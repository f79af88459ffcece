import { useNavigation } from '@react-navigation/native';
import { RouteKey, triggerNavButtonEvent, useNavEvents } from 'app/foundation/navEvents';
import { Colors, DozaraText, MIN_TOUCH_SIZE } from 'app/kit';
import { useContext, useLayoutEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';

interface HeaderAction {
  /** Such as "Save". */
  title: string;
  isEnabled: boolean;
  onPress: () => void;
}

/** Puts a word into the header that does something with what the screen holds. */
export function useHeaderAction({ title, isEnabled, onPress }: HeaderAction): void {
  const navigation = useNavigation();

  useLayoutEffect(
    function showButton() {
      const headerRight = () => <ActionButton isEnabled={isEnabled} title={title} />;
      navigation.setOptions({ headerRight });
    },
    [navigation, title, isEnabled],
  );
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === title) onPress();
    },
  });
}

function ActionButton({ title, isEnabled }: Omit<HeaderAction, 'onPress'>) {
  const routeKey = useContext(RouteKey);
  return (
    <Pressable
      accessibilityRole="button"
      disabled={!isEnabled}
      onPress={() => triggerNavButtonEvent(routeKey, title)}
      style={({ pressed }) => [styles.button, (pressed || !isEnabled) && styles.faded]}
    >
      <DozaraText style={styles.title}>{title}</DozaraText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
  },
  faded: { opacity: 0.5 },
  title: { color: Colors.White, fontSize: 16, fontWeight: 'bold' },
});
