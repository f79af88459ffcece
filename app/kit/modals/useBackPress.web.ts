import { useEffect, useEffectEvent } from 'react';

const handlers: (() => void)[] = [];

function takeEscape(event: KeyboardEvent) {
  if (event.key !== 'Escape') return;
  event.stopPropagation();
  handlers.at(-1)?.();
}

/** The browser's Escape key does what the back button does on a phone. */
export function useBackPress(onBackPress: () => void): void {
  const handlePress = useEffectEvent(onBackPress);

  useEffect(function takeEscapePresses() {
    const handler = () => handlePress();
    handlers.push(handler);
    if (handlers.length === 1) document.addEventListener('keydown', takeEscape, true);
    return () => {
      handlers.splice(handlers.indexOf(handler), 1);
      if (handlers.length === 0) document.removeEventListener('keydown', takeEscape, true);
    };
  }, []);
}
