import type { EventEmitter } from 'eventemitter3';
import { type ComponentRef, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { DozaraTextInput } from '../text/DozaraTextInput';
import { NO_FOCUS_RING } from '../text/noFocusRing';
import { SAID_BY_CONTROL } from '../text/saidByControl';
import { lineBelow } from '../theme/lineBelow';
import { appTheme } from '../theme/theme';
import { ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT } from '../theme/uiConstants';

type NotesInput = ComponentRef<typeof DozaraTextInput>;

export type CommonNotesProps = Pick<
  TextInputProps,
  'maxLength' | 'blurOnSubmit' | 'enablesReturnKeyAutomatically' | 'inputAccessoryViewID'
> & {
  label: string;
  labelTextStyle?: StyleProp<TextStyle>;
  rowLabelSubText?: string;
  /** "Required" or "Optional", at the right. */
  requestNoteRequiredType?: string;
  /** Stands at the right in place of the above, and in the empty input. */
  placeHolderText?: string;
  /** The text at the right is grey, and the empty input has none. */
  isPlaceHolderText?: boolean;
  rowTextStyle?: StyleProp<TextStyle>;
  notes?: string;
  /** What was typed and not yet stored: shown in place of `notes`, also when it is empty. */
  stateNotes?: string;
  onNotesChange: (text: string) => void;
  onBlurNotes?: () => void;
  /** The input takes the focus when this becomes true. */
  isEditingNotes?: boolean;
  /** The person wants to write: set `isEditingNotes`. */
  onPressNotes: () => void;
  /** The inputs of the whole form, shared with its `KeyboardToolbar`. */
  refs?: RefObject<(NotesInput | null | undefined)[]>;
  /** Where among `refs` this row stands. */
  itemNumber?: number;
  /** Tells the toolbar which row was touched. */
  emitter?: EventEmitter;
};

/** A row of a form with a note of several lines. */
export function CommonNotes({
  label,
  labelTextStyle = styles.label,
  rowLabelSubText,
  requestNoteRequiredType,
  placeHolderText,
  isPlaceHolderText = false,
  rowTextStyle = styles.placeholder,
  notes,
  stateNotes = notes,
  onNotesChange,
  onBlurNotes,
  isEditingNotes = false,
  onPressNotes,
  refs,
  itemNumber = 0,
  emitter,
  blurOnSubmit = true,
  ...inputProps
}: CommonNotesProps) {
  const input = useRef<NotesInput>(null);
  const focus = useEffectEvent(() => input.current?.focus());

  useEffect(
    function focusWhileEdited() {
      if (isEditingNotes) focus();
    },
    [isEditingNotes],
  );

  const status = requestNoteRequiredType ?? placeHolderText;

  function tellToolbar() {
    if (refs) emitter?.emit(ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT, itemNumber);
  }

  return (
    <Pressable
      accessible={false}
      onPress={() => {
        tellToolbar();
        onPressNotes();
        // Closing the keyboard doesn't end the editing on every screen: nothing would change then.
        if (isEditingNotes) input.current?.focus();
      }}
      style={styles.row}
    >
      <View {...SAID_BY_CONTROL} style={styles.heading}>
        <View style={styles.labels}>
          <DozaraText style={labelTextStyle}>{label}</DozaraText>
          {rowLabelSubText && <DozaraText style={styles.subText}>{rowLabelSubText}</DozaraText>}
        </View>
        <DozaraText style={isPlaceHolderText ? styles.placeholder : [rowTextStyle, styles.status]}>
          {status}
        </DozaraText>
      </View>
      <DozaraTextInput
        {...inputProps}
        accessibilityHint={[rowLabelSubText, status].filter(Boolean).join(', ')}
        accessibilityLabel={label}
        blurOnSubmit={blurOnSubmit}
        multiline
        onBlur={onBlurNotes}
        onChangeText={onNotesChange}
        onFocus={() => {
          tellToolbar();
          // By a touch of the input itself, or by the keyboard.
          if (!isEditingNotes) onPressNotes();
        }}
        // Without a listener the browser leaves the input, and adds a line all the same.
        onSubmitEditing={() => {}}
        placeholder={isPlaceHolderText ? undefined : placeHolderText}
        ref={(element) => {
          input.current = element;
          if (refs) refs.current[itemNumber] = element;
        }}
        style={styles.input}
        value={stateNotes ?? ''}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    justifyContent: 'center',
    gap: 8,
    padding: 20,
    paddingBottom: Platform.OS === 'ios' ? 20 : 0,
    ...lineBelow,
    backgroundColor: appTheme.colors.white,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  labels: { flex: 1 },
  label: { fontSize: 16, fontWeight: 'bold' },
  subText: { color: appTheme.colors.muted[500], fontSize: 14, fontStyle: 'italic' },
  placeholder: { color: appTheme.colors.muted[500], fontSize: 16, textAlign: 'right' },
  status: { color: appTheme.colors.black, fontSize: 14 },
  input: {
    minHeight: 66,
    color: appTheme.colors.darkText,
    fontSize: 16,
    lineHeight: 22,
    ...NO_FOCUS_RING,
    textAlignVertical: 'top',
  },
});
