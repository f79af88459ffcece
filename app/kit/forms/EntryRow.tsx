import type { ComponentRef, ReactNode, Ref } from 'react';
import { type KeyboardTypeOptions, StyleSheet, View } from 'react-native';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { DozaraTextInput } from '../text/DozaraTextInput';
import { NO_FOCUS_RING } from '../text/noFocusRing';
import { SAID_BY_CONTROL } from '../text/saidByControl';
import { useHeard } from '../text/useHeard';
import { lineBelow } from '../theme/lineBelow';
import { appTheme } from '../theme/theme';

type EntryInput = ComponentRef<typeof DozaraTextInput>;

type EntryRowProps = {
  label: string;
  subLabel?: string;
  /** Shown in place of an input. */
  children?: ReactNode;
  value?: string;
  /** Without it the value can only be read. */
  onChangeText?: (text: string) => void;
  placeholder?: string;
  keyboardType?: KeyboardTypeOptions;
  maxInputLength?: number;
  /** Else one may go on typing, and the sub-label turns red. */
  isMaxLengthEnforced?: boolean;
  /** The input stands below its label, with room for several lines. */
  isExpanded?: boolean;
  isMultiline?: boolean;
  inputAccessoryViewID?: string;
  ref?: Ref<EntryInput>;
  /** The input was touched. */
  onFocus?: () => void;
  onPress?: () => void;
  onSubmitEditing?: () => void;
};

/** A short text of a form: its label at the left, and where it is written at the right. */
export function EntryRow({
  label,
  subLabel,
  children,
  value = '',
  onChangeText,
  placeholder,
  maxInputLength = Number.POSITIVE_INFINITY,
  isMaxLengthEnforced = false,
  isExpanded = false,
  isMultiline = false,
  onPress,
  ...inputProps
}: EntryRowProps) {
  const isTooLong = value.length > maxInputLength;
  const heard = useHeard('news', isTooLong && `More than ${maxInputLength} letters`);
  return (
    <Pressable
      accessible={false}
      disabled={!onChangeText}
      onPress={onPress}
      style={[styles.row, isExpanded && styles.expandedRow]}
    >
      <View style={isExpanded ? styles.labelsAbove : styles.labels}>
        <DozaraText {...(!children && !subLabel && SAID_BY_CONTROL)} style={styles.label}>
          {label}
        </DozaraText>
        {subLabel && (
          <DozaraText
            {...(isTooLong && heard)}
            style={[styles.subLabel, isTooLong && styles.tooLong]}
          >
            {subLabel}
          </DozaraText>
        )}
      </View>
      {children ?? (
        <DozaraTextInput
          {...inputProps}
          accessibilityLabel={label}
          maxLength={isMaxLengthEnforced ? maxInputLength : undefined}
          multiline={isMultiline}
          onChangeText={onChangeText}
          placeholder={placeholder}
          readOnly={!onChangeText}
          returnKeyType="next"
          style={[styles.input, isExpanded && styles.expandedInput]}
          submitBehavior="blurAndSubmit"
          value={value}
        />
      )}
    </Pressable>
  );
}

const { muted, darkText, letters } = appTheme.colors;

const styles = StyleSheet.create({
  row: {
    minHeight: 55,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    ...lineBelow,
  },
  expandedRow: {
    minHeight: 120,
    flexDirection: 'column',
    alignItems: 'stretch',
    gap: 6,
    paddingVertical: 10,
  },
  labels: { width: '45%', paddingRight: 8 },
  labelsAbove: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  label: { fontWeight: 'bold' },
  subLabel: { color: muted[600], fontSize: 12 },
  tooLong: { color: letters.danger },
  input: {
    flex: 1,
    height: 44,
    paddingVertical: 11,
    color: darkText,
    fontSize: 16,
    lineHeight: 22,
    ...NO_FOCUS_RING,
  },
  /** Phones let it grow with its text; a browser keeps it as high as it begins. */
  expandedInput: {
    flexBasis: 'auto',
    height: undefined,
    minHeight: 76,
    maxHeight: 150,
    paddingVertical: 0,
    textAlignVertical: 'top',
  },
});
