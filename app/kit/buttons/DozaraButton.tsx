import { StyleSheet, View } from 'react-native';
import { ColorScheme, type PaletteName } from '../theme/theme';
import { type ButtonVariant, buttonLook, DISABLED_LOOK } from './buttonVariants';
import { ThemedButton } from './ThemedButton';

type DozaraButtonProps = {
  title: string;
  onPress?: () => void;
  isDisabled?: boolean;
  colorScheme?: PaletteName;
  variant?: ButtonVariant;
  testProperty?: string;
};

/** A large button that fills its share of a row. */
export function DozaraButton({
  title,
  onPress,
  isDisabled = false,
  colorScheme = ColorScheme.Primary,
  variant = 'solid',
  testProperty,
}: DozaraButtonProps) {
  return (
    <View style={styles.cell}>
      <ThemedButton
        disabled={isDisabled}
        look={isDisabled ? DISABLED_LOOK : buttonLook(variant, colorScheme)}
        onPress={onPress}
        size="lg"
        testProperty={testProperty}
        title={title}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, padding: 6 },
});
