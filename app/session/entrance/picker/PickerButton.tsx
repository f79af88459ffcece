import { ButtonPrimary, Colors, type IconName, ProgressBar } from 'app/kit';
import { StyleSheet, View } from 'react-native';

interface PickerButtonProps {
  name: string;
  isSelected: boolean;
  /** Chosen, and not there yet: turns in place of the icon. */
  isOpening?: boolean;
  onPress: () => void;
  /** In place of the one that tells whether this is the selected one. */
  icon?: IconName;
  testId: string;
}

export function PickerButton({
  name,
  isSelected,
  isOpening = false,
  onPress,
  icon = isSelected ? 'check' : 'chevron-right',
  testId,
}: PickerButtonProps) {
  return (
    <View testID={`${testId}${name}`}>
      <ButtonPrimary
        color={isSelected ? undefined : Colors.DarkBlue}
        iconRight={isOpening ? undefined : icon}
        onPress={onPress}
        style={styles.button}
        text={name}
      />
      {isOpening && (
        <View pointerEvents="none" style={styles.spinner}>
          <ProgressBar color={Colors.White} />
        </View>
      )}
    </View>
  );
}

const GAP = 8;

const styles = StyleSheet.create({
  button: { width: '100%', marginTop: GAP, marginHorizontal: 0 },
  spinner: { position: 'absolute', top: GAP, bottom: 0, right: 12, justifyContent: 'center' },
});
