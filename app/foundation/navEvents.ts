import {
  createContext,
  useContext,
  useEffect,
  useInsertionEffect,
  useLayoutEffect,
  useState,
} from 'react';

/** Action names that several screens compare with; any other text may be sent as well. */
export enum EnhancedNavAction {
  Back = 'BACK',
  Refresh = 'REFRESH',
}

interface NavEventHandlers {
  /** A header button or header menu item of this screen was pressed. */
  onNavigationButtonAction?: (name: string, args: unknown) => void;
  /** `at` is when the person went there: a busy phone may tell it after the page's first answer. */
  onNavigationDidFocus?: (at: number) => void;
  onNavigationDidLeaveFocus?: () => void;
  /** In place of going back: the bottom tab of the drawer item already shown was pressed. */
  onNavigationToCurrentTab?: () => void;
}

/** The key of the route that a screen, and the header above it, stand on. */
export const RouteKey = createContext('');

interface Listener {
  current: NavEventHandlers;
  /** Once the screen's queries have begun: before, they can't be asked anew. */
  isReady: boolean;
  /** What came before that. */
  missed: (() => void)[];
}

const listenersByRoute = new Map<string, Set<Listener>>();

/** Delivered on a later turn: never inside a dispatch, a render or a press. */
export function send<Event extends keyof NavEventHandlers>(
  routeKey: string,
  event: Event,
  ...args: Parameters<NonNullable<NavEventHandlers[Event]>>
): void {
  setTimeout(() => {
    for (const listener of [...(listenersByRoute.get(routeKey) ?? [])]) {
      function tell() {
        const handler = listener.current[event] as ((...args: unknown[]) => void) | undefined;
        handler?.(...args);
      }
      if (listener.isReady) tell();
      else listener.missed.push(tell);
    }
  }, 0);
}

/** Whether anybody on the screen has an answer to it. */
export function isHeard(routeKey: string, event: keyof NavEventHandlers): boolean {
  return [...(listenersByRoute.get(routeKey) ?? [])].some(({ current }) => current[event]);
}

export function triggerNavButtonEvent(routeKey: string, name: string, args: unknown = null): void {
  send(routeKey, 'onNavigationButtonAction', name, args);
}

/** The screen's answers to its header buttons, to gaining and losing focus, and to its own tab. */
export function useNavEvents(handlers: NavEventHandlers): void {
  const routeKey = useContext(RouteKey);
  const [listener] = useState<Listener>(() => ({ current: handlers, isReady: false, missed: [] }));

  useInsertionEffect(() => {
    listener.current = handlers;
  });

  useLayoutEffect(
    function listenOnRoute() {
      const listeners = listenersByRoute.get(routeKey) ?? new Set();
      listenersByRoute.set(routeKey, listeners.add(listener));
      return () => {
        listeners.delete(listener);
        if (listeners.size === 0) listenersByRoute.delete(routeKey);
      };
    },
    [routeKey, listener],
  );

  useEffect(
    function catchUp() {
      // Until then they wait in line: a screen must not hear that it was left before it hears that it was opened.
      const timer = setTimeout(function tellMissed() {
        listener.isReady = true;
        for (const tell of listener.missed.splice(0)) tell();
      }, 0);
      return () => clearTimeout(timer);
    },
    [listener],
  );
}
