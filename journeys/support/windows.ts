import type { BrowserContext } from '@playwright/test';

/** Windows open as in Safari: only while somebody presses, never after an answer. Later, one that is open can be sent on. */
export async function openWindowsOnlyWithinPress(context: BrowserContext) {
  await context.addInitScript(() => {
    const open = window.open.bind(window);
    const opened = new Map<string, Window | null>();
    const PRESSES = ['click', 'keydown', 'mouseup', 'pointerup', 'touchend'];

    window.open = (address, name = '', features) => {
      const isPressed = window.event?.isTrusted && PRESSES.includes(window.event.type);
      const isOpen = opened.get(name)?.closed === false;
      if (!isPressed && !isOpen) return null;
      const result = open(address, name, features);
      if (name && name !== '_blank') opened.set(name, result);
      return result;
    };
  });
}
