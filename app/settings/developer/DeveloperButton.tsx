import { BasicButton, Colors } from 'app/kit';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface DeveloperButtonProps {
  title: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function DeveloperButton({ title, onPress, style }: DeveloperButtonProps) {
  return (
    <BasicButton
      borderColor={Colors.Blue}
      borderWidth={1}
      onPress={onPress}
      style={[styles.button, style]}
      textColor={Colors.Blue}
      textStyle={styles.title}
      title={title}
    />
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 12 },
  title: { textAlign: 'center' },
});
