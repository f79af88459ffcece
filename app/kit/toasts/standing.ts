import { type HostInstance, Keyboard } from 'react-native';
import type { Span } from './findPlace';

interface Place extends Span {
  left: number;
  right: number;
  /** Right above it is the newest of the page, which one needs as much. */
  isBelowNewest?: boolean;
  /** Of a message: by which end of the page it stands. */
  edge?: 'top' | 'bottom';
}

/** Where something stands now; undefined while nobody sees it. */
type Find = () => Place | undefined;

const bars = new Set<Find>();
const banners = new Set<Find>();
const lasting = new Set<Find>();
const listeners = new Set<() => void>();
let isToldSoon = false;
let messageCount = 0;

/** What stays in its place on the screen, and so must not lie under a message. */
export const standing = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    const keyboard = [
      Keyboard.addListener('keyboardDidShow', listener),
      Keyboard.addListener('keyboardDidHide', listener),
    ];
    return () => {
      listeners.delete(listener);
      for (const subscription of keyboard) subscription.remove();
    };
  },
  addBar: (find: Find) => add(bars, find),
  /** One message that others keep clear of. */
  addBanner: (find: Find) => add(banners, find),
  /** One that stays until the person has done something about it. */
  addLasting: (find: Find) => add(lasting, find),
  /** For as long as one is up. */
  addMessage() {
    messageCount += 1;
    changed();
    return () => {
      messageCount -= 1;
      changed();
    };
  },
  hasMessage: () => messageCount > 0,
  changed,
  bars: () => [...placesOf(bars), ...keyboard()],
  lasting: () => placesOf(lasting),
  barsAndBanners: () => [...standing.bars(), ...placesOf(banners)],
};

function add(group: Set<Find>, find: Find) {
  group.add(find);
  changed();
  return () => {
    group.delete(find);
    changed();
  };
}

/** Told once for all that moves together, after it has moved and before anybody sees it. */
function changed() {
  if (isToldSoon) return;
  isToldSoon = true;
  Promise.resolve().then(() => {
    isToldSoon = false;
    for (const listener of [...listeners]) listener();
  });
}

const placesOf = (group: Set<Find>) => [...group].flatMap((find) => find() ?? []);

function keyboard(): Place[] {
  const top = Keyboard.isVisible() ? Keyboard.metrics()?.screenY : undefined;
  const far = Number.POSITIVE_INFINITY;
  return top === undefined ? [] : [{ top, bottom: far, left: -far, right: far }];
}

/** A browser gives no size to what is on a covered page. */
export function placeOf(view: HostInstance | null): Place | undefined {
  const place = view?.getBoundingClientRect();
  if (!place?.height) return undefined;
  const { top, bottom, left, right } = place;
  return { top, bottom, left, right };
}
