import { EventEmitter } from 'eventemitter3';
import { useId, useRef, useState } from 'react';
import type { EntryInput } from './EntryRow';

const ENTRY_ROW_CLICK = 'ENTRY_ROW_CLICK';

/** The way from one input of a form to the next, by its keyboard or by the bar above it. */
export function useFormFocus() {
  const inputRefs = useRef<(EntryInput | null)[]>([]);
  const [emitter] = useState(() => new EventEmitter());
  const inputViewID = useId();

  const inputOf = (position: number) => ({
    inputAccessoryViewID: inputViewID,
    ref: (input: EntryInput | null) => {
      inputRefs.current[position] = input;
    },
    onPress: () => inputRefs.current[position]?.focus(),
    onFocus: () => {
      emitter.emit(ENTRY_ROW_CLICK, position);
    },
    onSubmitEditing: () => inputRefs.current[position + 1]?.focus(),
  });
  return {
    inputOf,
    toolbar: { inputViewID, inputRefs, emitter, emitterEvent: ENTRY_ROW_CLICK },
  };
}
