import type { EventEmitter } from 'eventemitter3';
import type { RefObject } from 'react';

export type KeyboardToolbarProps = {
  /** The inputs that it serves name it as their `inputAccessoryViewID`. */
  inputViewID: string;
  /** In the order of the form; an entry may be empty. */
  inputRefs?: RefObject<({ focus: () => void } | null | undefined)[]>;
  /** Those with a keyboard of digits. */
  numericInputIndexes?: ReadonlySet<number>;
  /** Told after an arrow moved the focus. */
  indexSelected?: (index: number) => void;
  /** Tells, by `emitterEvent`, which input the person has touched. */
  emitter?: EventEmitter;
  emitterEvent?: string;
};
