import type { DozaraTextInput } from 'app/kit/text/DozaraTextInput';
import { ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT } from 'app/kit/theme/uiConstants';
import { EventEmitter } from 'eventemitter3';
import { type ComponentRef, useId, useRef, useState } from 'react';

type Input = ComponentRef<typeof DozaraTextInput>;

/**
 * The way from one input of a form to the next, by its keyboard or by the bar above it. Each input has a
 * position: its place among all inputs of the form.
 */
export function useFormFocus() {
  const inputRefs = useRef<(Input | null)[]>([]);
  const [emitter] = useState(() => new EventEmitter());
  const inputAccessoryViewID = useId();
  const [notesPosition, setNotesPosition] = useState<number>();
  /** The same each time, so that a row of notes is only drawn again when it changes. */
  const pressNotes = useRef<(() => void)[]>([]);

  return {
    /** For a row with an input of one line. */
    inputOf: (position: number) => ({
      inputAccessoryViewID,
      ref: (input: Input | null) => {
        inputRefs.current[position] = input;
      },
      onPress: () => inputRefs.current[position]?.focus(),
      onFocus: () => {
        emitter.emit(ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT, position);
      },
      onSubmitEditing: () => inputRefs.current[position + 1]?.focus(),
    }),
    /** For `CommonNotes`. */
    notesOf(position: number) {
      pressNotes.current[position] ??= () => setNotesPosition(position);
      return {
        inputAccessoryViewID,
        refs: inputRefs,
        itemNumber: position,
        emitter,
        isEditingNotes: notesPosition === position,
        onPressNotes: pressNotes.current[position],
      };
    },
    /** For `CommonKeyboardAwareScrollView`. */
    iOSKeyboardToolbarProps: { inputRefs, inputAccessoryViewID, entryEventEmitter: emitter },
  };
}
