import {
  Colors,
  DozaraText,
  EntryRow,
  lineBelow,
  Pressable,
  RowArrow,
  type useFormFocus,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { ShownProvider, ShownText } from './contactFields';

interface TextFieldConfigViewProps {
  field: ShownText;
  onChange: (text: string) => void;
  inputProps: ReturnType<ReturnType<typeof useFormFocus>['inputOf']>;
}

/** A text or a number, to be written or only read, as the company has it. */
export function TextFieldConfigView({
  field: { name, label, value, maxLength, isEditable, placeholder },
  onChange,
  inputProps,
}: TextFieldConfigViewProps) {
  const isLong = name === 'contactInstructions';
  if (!isEditable) return <ReadOnlyText isBelow={isLong} label={label} value={value} />;
  return (
    <EntryRow
      {...inputProps}
      isExpanded={isLong}
      isMaxLengthEnforced
      isMultiline={isLong}
      label={label}
      maxInputLength={maxLength}
      onChangeText={onChange}
      placeholder={placeholder}
      value={value}
    />
  );
}

interface ReadOnlyTextProps {
  label: string;
  value: string;
  isBelow: boolean;
}

const ReadOnlyText = ({ label, value, isBelow }: ReadOnlyTextProps) => (
  <View style={[styles.row, isBelow && styles.column]}>
    <DozaraText style={[styles.label, !isBelow && styles.labelColumn]}>{label}</DozaraText>
    <DozaraText selectable style={[styles.value, !isBelow && styles.valueColumn]}>
      {value}
    </DozaraText>
  </View>
);

/** The company that carries the calls or pages; a page of its own offers the others. */
export function SelectConfigView({
  field: { label, value, placeholder, isEditable },
  onPress,
}: {
  field: ShownProvider;
  onPress: () => void;
}) {
  return (
    <Pressable
      accessibilityRole={isEditable ? 'button' : undefined}
      disabled={!isEditable}
      onPress={onPress}
      style={styles.row}
      testID={`ContactInformation:${label}`}
    >
      <DozaraText style={[styles.label, styles.labelColumn]}>{label}</DozaraText>
      <DozaraText style={[styles.value, styles.valueColumn, !value && styles.placeholder]}>
        {value || placeholder}
      </DozaraText>
      {isEditable && <RowArrow />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 55,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    paddingVertical: 10,
    ...lineBelow,
  },
  column: { flexDirection: 'column', alignItems: 'stretch', gap: 8 },
  label: { fontWeight: 'bold' },
  labelColumn: { width: '45%', paddingRight: 8 },
  value: { fontSize: 16, lineHeight: 22 },
  valueColumn: { flex: 1 },
  placeholder: { color: Colors.DarkGrey },
});
