import { useEffect, useEffectEvent } from 'react';

const handlers: (() => void)[] = [];

function askTopmost(event: Event) {
  event.stopImmediatePropagation();
  handlers.at(-1)?.();
}

function takeEscape(event: KeyboardEvent) {
  if (event.key === 'Escape') askTopmost(event);
}

function takeBrowserBack(event: PopStateEvent) {
  // The press has used up the history entry that keeps the page open.
  window.history.pushState(null, '');
  askTopmost(event);
}

/** Escape and the browser's back button do what the hardware back button does on a phone. */
export function useBackPress(isTaking: boolean, onBackPress: () => void): void {
  const handlePress = useEffectEvent(onBackPress);

  useEffect(
    function takeBackPresses() {
      if (!isTaking) return undefined;
      const handler = () => handlePress();
      handlers.push(handler);
      if (handlers.length === 1) {
        // Captured, and so ahead of the navigation's own listener.
        window.addEventListener('keydown', takeEscape, true);
        window.addEventListener('popstate', takeBrowserBack, true);
      }
      return () => {
        handlers.splice(handlers.indexOf(handler), 1);
        if (handlers.length > 0) return;
        window.removeEventListener('keydown', takeEscape, true);
        window.removeEventListener('popstate', takeBrowserBack, true);
      };
    },
    [isTaking],
  );
}
