import { appTheme, Colors, DozaraText, lineBelow, Pressable } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsNewerForm } from './useIsNewerForm';

type FormRowProps = {
  label: string;
  /** A text, or something that draws itself. */
  value?: ReactNode;
  /** Stands there until there is a value, such as "Select". */
  placeholder?: string;
  /** Greyed: there is nothing to choose. */
  disabled?: boolean;
  /** None: it is only shown. */
  onPress?: () => void;
};

/** What a punch says at the right, and what that is at the left. */
export function FormRow({ label, value, placeholder, disabled = false, onPress }: FormRowProps) {
  const isNewerForm = useIsNewerForm();
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.row, (disabled || pressed) && styles.grey]}
      testID={`EditTimePunch:${label}`}
    >
      <DozaraText style={styles.label}>{label}</DozaraText>
      <View style={styles.value}>
        {!value || typeof value === 'string' ? (
          <DozaraText style={[styles.text, !value && isNewerForm && styles.placeholder]}>
            {value || placeholder}
          </DozaraText>
        ) : (
          value
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 20,
    ...lineBelow,
    backgroundColor: Colors.White,
  },
  grey: { backgroundColor: Colors.LightBlueGray },
  label: { fontSize: 16, fontWeight: 'bold' },
  value: { flexShrink: 1, marginLeft: 'auto' },
  text: { color: Colors.Black, fontSize: 16, textAlign: 'right' },
  placeholder: { color: appTheme.colors.coolGray[500] },
});
