import type { GestureResponderEvent } from 'react-native';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';

type Tap = { what: readonly unknown[]; x: number; y: number; at: number };

/** As long as a double tap takes. Nobody has read by then what has come in the meantime. */
const DOUBLE_TAP_MS = 350;
/** Two quick taps on neighbours are both meant: their middles lie twice as far from each other. */
const SAME_PLACE = MIN_TOUCH_SIZE / 2;

let last: Tap | undefined;

/**
 * A second tap belongs to what was pressed, never to what has come under the finger since: search for
 * somebody and tap them twice, and the whole list is back below the second tap. On what was pressed it
 * counts at once, as for a day more or the next month. `what` tells one thing from another.
 */
export function isMeantFor(what: readonly unknown[], event: GestureResponderEvent): boolean {
  const tap = readTap(what, event);
  const isOther = tap && last && isSecondOf(last, tap) && !isSame(last.what, what);
  // Nervous fingers tap more than twice.
  last = isOther ? { ...tap, what: last?.what ?? what } : tap;
  return !isOther;
}

/** Keys and screen readers press one thing by its name, and point nowhere: what they press is always meant. */
function readTap(
  what: readonly unknown[],
  { nativeEvent: { pageX: x, pageY: y, timestamp }, timeStamp }: GestureResponderEvent,
): Tap | undefined {
  // Only phones have the first, and only browsers tell the second truly.
  return x || y ? { what, x, y, at: timestamp ?? timeStamp } : undefined;
}

const isSecondOf = (first: Tap, tap: Tap) =>
  tap.at - first.at <= DOUBLE_TAP_MS && Math.hypot(tap.x - first.x, tap.y - first.y) < SAME_PLACE;

const isSame = (one: readonly unknown[], other: readonly unknown[]) =>
  one.every((part, at) => Object.is(part, other[at]));
