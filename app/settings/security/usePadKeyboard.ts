import { CONNECTION_NOTICE_GONE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { RouteKey } from 'app/foundation/navEvents';
import { useAppSelector } from 'app/foundation/state';
import type { DozaraTextInput } from 'app/kit';
import { navigationSelectors } from 'app/session/place';
import { type ComponentRef, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { type BlurEvent, Keyboard } from 'react-native';

/** The keyboard is there exactly while the pad takes digits, without a tap. */
export function usePadKeyboard(isWanted: boolean) {
  const input = useRef<ComponentRef<typeof DozaraTextInput>>(null);
  const routeKey = useContext(RouteKey);
  // A pad below another screen must not take the keyboard away from it.
  const isInView = useAppSelector(
    (state) => navigationSelectors.getCurrentNavRoute(state)?.key === routeKey,
  );
  const isShown = isWanted && isInView;
  const refocus = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(
    function showOrHide() {
      if (isShown) input.current?.focus();
      else input.current?.blur();
      // What covers the pad a moment after a tap keeps the digits.
      return () => clearTimeout(refocus.current);
    },
    [isShown],
  );

  function showAgain() {
    if (!isShown) return;
    // Android hides the keyboard without taking the focus away: only a new focus brings it back.
    input.current?.blur();
    input.current?.focus();
  }

  useEventListener(CONNECTION_NOTICE_GONE_EVENT, showAgain);

  const showAfterHiding = useEffectEvent(showAgain);
  useEffect(function keepWhileWanted() {
    const subscription = Keyboard.addListener('keyboardDidHide', () => showAfterHiding());
    return () => subscription.remove();
  }, []);

  function onBlur({ nativeEvent }: BlurEvent) {
    // In the browser a tap beside the field takes its focus; another field or button may keep it.
    const next = (nativeEvent as { relatedTarget?: unknown }).relatedTarget;
    if (isShown && !next) refocus.current = setTimeout(() => input.current?.focus(), 0);
  }

  return { field: { ref: input, onBlur }, showAgain };
}
