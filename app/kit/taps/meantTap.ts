import type { GestureResponderEvent } from 'react-native';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';

type Tap = { what: readonly unknown[]; x: number; y: number; at: number };

/** As long as a double tap takes. Nobody has read by then what has come in the meantime. */
export const DOUBLE_TAP_MS = 350;
/** Two quick taps on neighbours are both meant: their middles lie twice as far from each other. */
const SAME_PLACE = MIN_TOUCH_SIZE / 2;

let last: Tap | undefined;

/**
 * A second tap belongs to what was pressed, never to what has come under the finger since: search for
 * somebody and tap them twice, and the whole list is back below the second tap. On what was pressed it
 * counts at once, as for a day more or the next month. `what` tells one thing from another.
 */
export function isMeantFor(
  what: readonly unknown[],
  { nativeEvent }: Partial<GestureResponderEvent>,
): boolean {
  // Keys and screen readers press a thing by its name, and point nowhere. Of a key, browsers may tell no more.
  const { pageX: x = 0, pageY: y = 0 } = nativeEvent ?? {};
  const tap = x || y ? { what, x, y, at: performance.now() } : undefined;
  const first = tap && last && isSecondOf(last, tap) ? last : undefined;
  const isMeant = !first || isSame(first.what, what);
  // Nervous fingers tap more than twice.
  remember(isMeant ? tap : { ...first, at: performance.now() });
  return isMeant;
}

/** A busy phone shows late what a tap has done, and takes the next one after that. */
function remember(tap: Tap | undefined) {
  last = tap;
  setTimeout(function countFromWhatIsDrawn() {
    if (tap) tap.at = performance.now();
  });
}

const isSecondOf = (first: Tap, tap: Tap) =>
  tap.at - first.at <= DOUBLE_TAP_MS && Math.hypot(tap.x - first.x, tap.y - first.y) < SAME_PLACE;

const isSame = (one: readonly unknown[], other: readonly unknown[]) =>
  one.every((part, at) => Object.is(part, other[at]));
