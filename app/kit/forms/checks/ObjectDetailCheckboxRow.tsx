import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DozaraText } from '../../text/DozaraText';
import { SAID_BY_CONTROL } from '../../text/saidByControl';
import { Colors } from '../../theme/colors';
import { CheckBox } from './CheckBox';

type ObjectDetailCheckboxRowProps = {
  label: string;
  /** Spoken in place of an empty or unclear label. */
  accessibilityLabel?: string;
  value: boolean;
  /** The box was touched: flip `value`. */
  onClickEvent: () => void;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export function ObjectDetailCheckboxRow({
  label,
  accessibilityLabel = label,
  value,
  onClickEvent,
  disabled = false,
  containerStyle = styles.container,
  textStyle = styles.label,
}: ObjectDetailCheckboxRowProps) {
  return (
    <View style={containerStyle}>
      <View style={styles.row}>
        <DozaraText {...SAID_BY_CONTROL} style={[styles.flexible, textStyle]}>
          {label}
        </DozaraText>
        <CheckBox
          checked={value}
          disabled={disabled}
          label={accessibilityLabel}
          onPress={() => onClickEvent()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    justifyContent: 'center',
    padding: 20,
    borderBottomWidth: 1,
    borderBottomColor: Colors.Gray,
    backgroundColor: Colors.White,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  flexible: { flexShrink: 1 },
  label: { fontSize: 16, fontWeight: 'bold' },
});
