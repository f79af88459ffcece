import { useRef } from 'react';
import type { TextInputKeyPressEvent } from 'react-native';

/** A key that is held down repeats faster than that. */
const PAUSE_MS = 400;

/** The key that has just deleted a text must not go on to what stands before it. */
export function useDeletionInEmptyField(text: string, onDelete: () => void) {
  const emptiedAt = useRef(0);
  return function followDeletions({ nativeEvent: { key } }: TextInputKeyPressEvent) {
    if (key !== 'Backspace') return;
    const isGoingOn = Date.now() - emptiedAt.current < PAUSE_MS;
    if (text !== '' || isGoingOn) emptiedAt.current = Date.now();
    else onDelete();
  };
}
