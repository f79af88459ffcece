import type { KeyboardToolbarProps } from './keyboardToolbarProps';

/** Only the keyboard of iOS can neither be closed nor go on to the next input by itself. */
export function KeyboardToolbar(_props: KeyboardToolbarProps) {
  return null;
}
