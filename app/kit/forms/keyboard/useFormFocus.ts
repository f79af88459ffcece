import { EventEmitter } from 'eventemitter3';
import { type ComponentRef, useId, useRef, useState } from 'react';
import type { DozaraTextInput } from '../../text/DozaraTextInput';
import { ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT } from '../../theme/uiConstants';

type Input = ComponentRef<typeof DozaraTextInput>;

/**
 * The way from one input of a form to the next, by its keyboard or by the bar above it. Each input has a
 * position: its place among all inputs of the form.
 */
export function useFormFocus() {
  const inputRefs = useRef<(Input | null)[]>([]);
  const [numericInputIndexes] = useState(() => new Set<number>());
  const [emitter] = useState(() => new EventEmitter());
  const inputAccessoryViewID = useId();
  const [notesPosition, setNotesPosition] = useState<number>();
  /** The same each time, so that a row of notes is only drawn again when it changes. */
  const pressNotes = useRef<(() => void)[]>([]);

  /** For a row with an input of one line. */
  const inputOf = (position: number) => ({
    inputAccessoryViewID,
    ref: (input: Input | null) => {
      inputRefs.current[position] = input;
    },
    onPress: () => inputRefs.current[position]?.focus(),
    onFocus: () => {
      emitter.emit(ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT, position);
    },
    onSubmitEditing: () => inputRefs.current[position + 1]?.focus(),
  });

  return {
    inputOf,
    /** For one that takes a number. */
    numberOf(position: number) {
      const input = inputOf(position);
      return {
        ...input,
        keyboardType: 'numeric' as const,
        ref(element: Input | null) {
          input.ref(element);
          if (element) numericInputIndexes.add(position);
          else numericInputIndexes.delete(position);
        },
      };
    },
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
    iOSKeyboardToolbarProps: {
      inputRefs,
      numericInputIndexes,
      inputAccessoryViewID,
      entryEventEmitter: emitter,
    },
  };
}
