import { ButtonPrimary, Colors, type IconName } from 'app/kit';
import { StyleSheet, View } from 'react-native';

interface PickerButtonProps {
  name: string;
  isSelected: boolean;
  onPress: () => void;
  /** In place of the one that tells whether this is the selected one. */
  icon?: IconName;
  testId: string;
}

export function PickerButton({ name, isSelected, onPress, icon, testId }: PickerButtonProps) {
  return (
    <View testID={`${testId}${name}`}>
      <ButtonPrimary
        color={isSelected ? Colors.Success : Colors.FadedWhite}
        iconStyle={styles.icon}
        iconRight={icon ?? (isSelected ? 'check' : 'chevron-right')}
        onPress={onPress}
        style={styles.button}
        text={name}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  button: { width: '100%', marginTop: 8, marginHorizontal: 0 },
  icon: { right: 12 },
});
