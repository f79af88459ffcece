import { createContext, useContext, useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/**
 * A problem can't wait, and news come up as well. A state has stood there from the beginning, such as how many were
 * found: only its changes are told.
 */
export type HeardKind = 'problem' | 'news' | 'state';

/** Whoever types doesn't want to hear the count after every letter. */
const TYPING_PAUSE_MS = 700;

/** Else the name of the next button would cut a problem off, and news whatever is being read. */
const MANNERS = {
  problem: { priority: 'high' },
  news: { queue: true },
  state: { queue: true, priority: 'low' },
} as const;

const LIVE = { accessibilityLiveRegion: 'polite' } as const;
/**
 * Browsers tell what comes up with its words only by its role. On Android a view with one would be read out as a whole,
 * and then in pieces.
 */
const ROLES: Partial<Record<HeardKind, { role: 'alert' | 'status' }>> =
  Platform.OS === 'web' ? { problem: { role: 'alert' }, news: { role: 'status' } } : {};

/** Behind the app's cover, or behind the screen that asks for the PIN. Told there, it would be read out to anybody. */
export const OutOfSight = createContext(false);

/**
 * For a view in which something comes up that has to be heard; a text is a `HeardText`. iPhones tell no changes by
 * themselves, so they are given the words, once they can also be seen.
 */
export function useHeard(kind: HeardKind, ...parts: unknown[]) {
  const words = parts.filter((part) => typeof part === 'string' && part !== '').join('. ');
  const isOutOfSight = useContext(OutOfSight);
  const told = useRef<string>(undefined);

  useEffect(
    function tellIphone() {
      if (Platform.OS !== 'ios') return undefined;
      if (kind === 'state') told.current ??= words;
      if (isOutOfSight || words === told.current) return undefined;
      const timer = setTimeout(
        function tell() {
          told.current = words;
          if (words) AccessibilityInfo.announceForAccessibilityWithOptions(words, MANNERS[kind]);
        },
        kind === 'state' ? TYPING_PAUSE_MS : 0,
      );
      return () => clearTimeout(timer);
    },
    [isOutOfSight, kind, words],
  );
  return { ...LIVE, ...ROLES[kind] };
}
