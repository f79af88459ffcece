import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

type FocusKeeperProps = { isActive: boolean; name?: string; children: ReactNode };
type Keeper = { area: HTMLElement; returnTo: Element | null };

const FOCUSABLE =
  'a[href], button:not(:disabled), input, textarea, select, [tabindex]:not([tabindex="-1"])';
const keepers: Keeper[] = [];

/** While active, the Tab key stays inside; afterwards the focus is back where it was. */
export function FocusKeeper({ isActive, name, children }: FocusKeeperProps) {
  const area = useRef<ComponentRef<typeof View>>(null);
  // Read while rendering: a text entry that focuses itself does so before any effect runs.
  const [{ returnTo, ...last }, setState] = useState({
    isActive,
    returnTo: document.activeElement,
  });
  if (last.isActive !== isActive) {
    setState({ isActive, returnTo: isActive ? document.activeElement : returnTo });
  }

  useEffect(
    function keepFocus() {
      if (!isActive) return undefined;
      // In the browser the ref of a View is its element.
      const keeper: Keeper = { area: area.current as unknown as HTMLElement, returnTo };
      keepers.push(keeper);
      // The area itself, and no button: the next Space or Enter was meant for something else.
      if (!keeper.area.contains(document.activeElement)) keeper.area.focus();
      if (keepers.length === 1) document.addEventListener('keydown', keepTabInside, true);
      return () => release(keeper);
    },
    [isActive, returnTo],
  );

  const dialog = isActive &&
    name && { role: 'dialog' as const, 'aria-modal': true, 'aria-label': name };
  return (
    <View {...dialog} ref={area} pointerEvents="box-none" style={styles.area} tabIndex={-1}>
      {children}
    </View>
  );
}

function keepTabInside(event: KeyboardEvent) {
  const area = keepers.at(-1)?.area;
  if (event.key !== 'Tab' || !area) return;
  const stops = [...area.querySelectorAll<HTMLElement>(FOCUSABLE)];
  const at = stops.indexOf(document.activeElement as HTMLElement);
  const isLeaving = event.shiftKey ? at <= 0 : at === -1 || at === stops.length - 1;
  if (!isLeaving) return;
  event.preventDefault();
  stops.at(event.shiftKey ? -1 : 0)?.focus();
}

function release(keeper: Keeper) {
  const isTopmost = keepers.at(-1) === keeper;
  keepers.splice(keepers.indexOf(keeper), 1);
  if (keepers.length === 0) document.removeEventListener('keydown', keepTabInside, true);
  if (isTopmost) {
    if (isFocusLeft(keeper) && keeper.returnTo instanceof HTMLElement) keeper.returnTo.focus();
    return;
  }
  for (const above of keepers) {
    if (keeper.area.contains(above.returnTo)) above.returnTo = keeper.returnTo;
  }
}

/** Else something else has taken it meanwhile, such as the field for the PIN. */
const isFocusLeft = ({ area }: Keeper) =>
  document.activeElement === document.body || area.contains(document.activeElement);

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, outlineColor: 'transparent' },
});
