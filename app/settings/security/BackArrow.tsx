import { RouteKey, triggerNavButtonEvent } from 'app/foundation/navEvents';
import { Colors, DozaraIcon, IconButton, IconType } from 'app/kit';
import { EnhancedNavAction } from 'app/session/navigation';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';

interface BackArrowProps {
  onPress: () => void;
  testID: string;
}

export function BackArrow({ onPress, testID }: BackArrowProps) {
  return (
    <IconButton name="Back" onPress={onPress} style={styles.button} testID={testID}>
      <DozaraIcon
        iconName="arrow-left-circle"
        iconSize="40px"
        iconType={IconType.SimpleLine}
        overrideColor={Colors.White}
      />
    </IconButton>
  );
}

/** Where it leads is for the screen below the header to say, as with the phone's own back button. */
function HeaderBackArrow() {
  const routeKey = useContext(RouteKey);
  return (
    <BackArrow
      onPress={() => triggerNavButtonEvent(routeKey, EnhancedNavAction.Back)}
      testID="RootNavigator:Back"
    />
  );
}

/** The header of the PIN screens: the arrow alone. */
export const RootNavigatorOptions = () => ({
  headerLeft: () => <HeaderBackArrow />,
  title: '',
});

const styles = StyleSheet.create({
  button: { marginLeft: 12 },
});
