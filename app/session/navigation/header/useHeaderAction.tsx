import { useNavigation } from '@react-navigation/native';
import { RouteKey, triggerNavButtonEvent, useNavEvents } from 'app/foundation/navEvents';
import {
  Colors,
  DozaraIcon,
  DozaraText,
  type IconName,
  IconStyle,
  IconType,
  MIN_TOUCH_SIZE,
  Pressable,
  ProgressBar,
} from 'app/kit';
import { useContext, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';

interface HeaderAction {
  /** Such as "Save". */
  title: string;
  /** Shown in place of the title. */
  iconName?: IconName;
  isEnabled: boolean;
  /** Where only some steps of a screen have it. */
  isShown?: boolean;
  /** While its answer is awaited, another press does nothing. */
  isBusy?: boolean;
  onPress: () => void;
  testProperty?: string;
}

/** Puts a word into the header that does something with what the screen holds. */
export function useHeaderAction({
  title,
  iconName,
  isEnabled,
  isShown = true,
  isBusy,
  onPress,
  testProperty,
}: HeaderAction): void {
  const navigation = useNavigation();

  useLayoutEffect(
    function showButton() {
      const headerRight = () => (
        <ActionButton
          iconName={iconName}
          isBusy={isBusy}
          isEnabled={isEnabled}
          testID={testProperty}
          title={title}
        />
      );
      navigation.setOptions({ headerRight: isShown ? headerRight : undefined });
    },
    [navigation, title, iconName, isEnabled, isShown, isBusy, testProperty],
  );
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === title) onPress();
    },
  });
}

type ActionButtonProps = Pick<HeaderAction, 'title' | 'iconName' | 'isEnabled' | 'isBusy'> & {
  testID?: string;
};

function ActionButton({ title, iconName, isEnabled, isBusy = false, testID }: ActionButtonProps) {
  const routeKey = useContext(RouteKey);
  return (
    <Pressable
      accessibilityLabel={title}
      accessibilityRole="button"
      aria-busy={isBusy}
      disabled={!isEnabled || isBusy}
      onPress={() => triggerNavButtonEvent(routeKey, title)}
      style={({ pressed }) => [styles.button, (pressed || !isEnabled) && styles.faded]}
      testID={testID}
    >
      {isBusy ? (
        <ProgressBar color={Colors.White} />
      ) : iconName ? (
        <DozaraIcon
          fa5Style={IconStyle.Solid}
          iconName={iconName}
          iconSize={6}
          iconType={IconType.FontAwesome5Pro}
          overrideColor={Colors.White}
        />
      ) : (
        <DozaraText style={styles.title}>{title}</DozaraText>
      )}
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
