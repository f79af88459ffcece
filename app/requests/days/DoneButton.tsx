import { Colors, DozaraText, MIN_TOUCH_SIZE, ProgressBar, TouchButton } from 'app/kit';
import { RouteKey, triggerNavButtonEvent } from 'app/session/navigation';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';

/** The action that the screen receives. */
export const DONE = 'DONE_PRESSED';

type DoneButtonProps = { isEnabled: boolean; isBusy?: boolean };

export function DoneButton({ isEnabled, isBusy = false }: DoneButtonProps) {
  const routeKey = useContext(RouteKey);
  return (
    <TouchButton
      accessibilityLabel="Done"
      disabled={!isEnabled || isBusy}
      onPress={() => triggerNavButtonEvent(routeKey, DONE)}
      style={styles.button}
    >
      {isBusy ? (
        <ProgressBar color={Colors.White} />
      ) : (
        <DozaraText style={isEnabled ? styles.enabled : styles.disabled}>Done</DozaraText>
      )}
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  enabled: { color: Colors.White, fontSize: 16, fontWeight: 'bold' },
  disabled: { color: Colors.DisabledLightGrey, fontSize: 16, fontWeight: '100' },
});
