import { createContext, useContext, useInsertionEffect, useLayoutEffect, useRef } from 'react';

/** Action names that several screens compare with; any other text may be sent as well. */
export enum EnhancedNavAction {
  Back = 'BACK',
  Refresh = 'REFRESH',
}

export interface NavEventHandlers {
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

type Listener = { current: NavEventHandlers };

const listenersByRoute = new Map<string, Set<Listener>>();

/** Delivered on a later turn: never inside a dispatch, a render or a press. */
export function send<Event extends keyof NavEventHandlers>(
  routeKey: string,
  event: Event,
  ...args: Parameters<NonNullable<NavEventHandlers[Event]>>
): void {
  setTimeout(() => {
    for (const listener of [...(listenersByRoute.get(routeKey) ?? [])]) {
      const handler = listener.current[event] as ((...args: unknown[]) => void) | undefined;
      handler?.(...args);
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
  const latest = useRef(handlers);

  useInsertionEffect(() => {
    latest.current = handlers;
  });

  useLayoutEffect(
    function listenOnRoute() {
      const listeners = listenersByRoute.get(routeKey) ?? new Set();
      listenersByRoute.set(routeKey, listeners.add(latest));
      return () => {
        listeners.delete(latest);
        if (listeners.size === 0) listenersByRoute.delete(routeKey);
      };
    },
    [routeKey],
  );
}
