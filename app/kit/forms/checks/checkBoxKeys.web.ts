import type { KeyboardEvent } from 'react';

/** The space bar is the key of check boxes and choices, but by itself it presses buttons alone. */
export const CHECK_BOX_KEYS: object = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    if (event.key !== ' ' || event.target !== event.currentTarget) return;
    event.preventDefault();
    event.currentTarget.click();
  },
};
