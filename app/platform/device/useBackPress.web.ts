import { useEffect, useEffectEvent } from 'react';

type Taker = { onBackPress: () => void; isPage: boolean };
/** Of an entry of the history: how many that were made within a press lead back from it. */
type Entry = { pressed?: number } | null;

const takers: Taker[] = [];
/** Each press uses up an entry of the history, and the last one leaves the app: a hasty hand is quicker than the next entry. */
const ENTRIES_AHEAD = 4;
const PRESSES = ['click', 'keydown'];

const countPressed = () => (window.history.state as Entry)?.pressed ?? 0;
const addEntry = (pressed: number) => window.history.pushState({ pressed } satisfies Entry, '');

function takeEscape(event: KeyboardEvent) {
  const topmost = takers.at(-1);
  if (event.key !== 'Escape' || !topmost || topmost.isPage) return;
  event.stopImmediatePropagation();
  topmost.onBackPress();
}

function takeBrowserBack() {
  addEntry(countPressed());
  takers.at(-1)?.onBackPress();
}

/** Browsers pass over what a page adds by itself: on the way back, only entries count that come from a press. */
function addPressedEntries({ isTrusted }: Event) {
  if (!isTrusted) return;
  for (let pressed = countPressed() + 1; pressed <= ENTRIES_AHEAD; pressed += 1) addEntry(pressed);
}

function listen() {
  for (let entry = 0; entry < ENTRIES_AHEAD; entry += 1) addEntry(countPressed());
  // Captured: what has the focus may keep its keys to itself.
  window.addEventListener('keydown', takeEscape, true);
  window.addEventListener('popstate', takeBrowserBack);
  for (const press of PRESSES) window.addEventListener(press, addPressedEntries, true);
}

function stopListening() {
  window.removeEventListener('keydown', takeEscape, true);
  window.removeEventListener('popstate', takeBrowserBack);
  for (const press of PRESSES) window.removeEventListener(press, addPressedEntries, true);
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
      if (takers.length === 1) listen();
      return () => {
        takers.splice(takers.indexOf(taker), 1);
        if (takers.length === 0) stopListening();
      };
    },
    [isTaking, isPage],
  );
}
