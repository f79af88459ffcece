import { Picker } from '@react-native-picker/picker';
import { Platform, StyleSheet } from 'react-native';
import { appTheme } from '../theme/theme';
import { SpokenWheel } from './SpokenWheel';

type WheelProps<Value> = {
  /** Spoken. */
  name: string;
  testID: string;
  rows: readonly Value[];
  selected: Value;
  onSelect: (value: Value) => void;
  format?: (value: Value) => string;
};

/** One wheel of a picker on iOS; elsewhere a field that opens its rows. */
export function Wheel<Value extends number | string>({
  name,
  testID,
  rows,
  selected,
  onSelect,
  format = String,
}: WheelProps<Value>) {
  const wheel = (
    <Picker
      accessibilityLabel={name}
      itemStyle={styles.wheel}
      // The browser gives every value as a text: only its position is what it was.
      onValueChange={(_, position) => {
        const value = rows[position];
        if (value !== undefined) onSelect(value);
      }}
      selectedValue={selected}
      style={IS_IPHONE ? undefined : styles.frame}
      testID={testID}
    >
      {rows.map((value) => (
        <Picker.Item
          color={appTheme.colors.darkText}
          key={value}
          label={format(value)}
          value={value}
        />
      ))}
    </Picker>
  );
  if (!IS_IPHONE) return wheel;
  return (
    <SpokenWheel {...{ name, rows, selected, onSelect, format }} style={styles.frame}>
      {wheel}
    </SpokenWheel>
  );
}

const IS_IPHONE = Platform.OS === 'ios';

const styles = StyleSheet.create({
  frame: {
    flexGrow: 1,
    flexBasis: 0,
    minWidth: 50,
    ...Platform.select({
      web: {
        height: 52,
        paddingLeft: 6,
        borderWidth: 1,
        borderRadius: 8,
        borderColor: appTheme.colors.muted[300],
        backgroundColor: appTheme.colors.muted[50],
        color: appTheme.colors.darkText,
        fontSize: 20,
        cursor: 'pointer',
      },
    }),
  },
  wheel: { height: 210 },
});
