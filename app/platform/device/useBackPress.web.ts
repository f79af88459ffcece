import { useEffect, useEffectEvent } from 'react';

type Taker = { onBackPress: () => void; isPage: boolean };

const takers: Taker[] = [];
/** Each press uses up an entry of the history, and the last one leaves the app: a hasty hand is quicker than the next entry. */
const ENTRIES_AHEAD = 4;

function takeEscape(event: KeyboardEvent) {
  const topmost = takers.at(-1);
  if (event.key !== 'Escape' || !topmost || topmost.isPage) return;
  event.stopImmediatePropagation();
  topmost.onBackPress();
}

function takeBrowserBack() {
  window.history.pushState(null, '');
  takers.at(-1)?.onBackPress();
}

/**
 * The browser's back button, and Escape. One listener asks whoever began last: with a listener each, browsers don't agree
 * on who hears of a press first, and it would close a question and the page below it.
 */
export function useBackPress(
  isTaking: boolean,
  onBackPress: () => void,
  { isPage = false } = {},
): void {
  const handlePress = useEffectEvent(onBackPress);

  useEffect(
    function takeBackPresses() {
      if (!isTaking) return undefined;
      const taker = { onBackPress: () => handlePress(), isPage };
      takers.push(taker);
      if (takers.length === 1) {
        for (let entry = 0; entry < ENTRIES_AHEAD; entry += 1) window.history.pushState(null, '');
        // Captured: what has the focus may keep its keys to itself.
        window.addEventListener('keydown', takeEscape, true);
        window.addEventListener('popstate', takeBrowserBack);
      }
      return () => {
        takers.splice(takers.indexOf(taker), 1);
        if (takers.length > 0) return;
        window.removeEventListener('keydown', takeEscape, true);
        window.removeEventListener('popstate', takeBrowserBack);
      };
    },
    [isTaking, isPage],
  );
}
