import { type ModalContainerHandle, Toast, type ToastHandle } from 'app/kit';
import { useNavEvents } from 'app/session/navigation';
import { beginAct, renewed, within } from 'app/session/server';
import {
  type RefObject,
  useCallback,
  useEffect,
  useInsertionEffect,
  useRef,
  useState,
} from 'react';

interface UndoableChange<Key> {
  /** What the banner says of so many records, such as "3 Archived". */
  describe: (count: number) => string;
  /** Makes the change, tells of a failure, and ends once the list is right without being held. */
  send: (keys: Key[]) => Promise<unknown>;
  /** Where the banner stands. */
  container?: RefObject<ModalContainerHandle | null>;
}

/**
 * Takes records out of a list at once, and sends that only after "UNDO" was on offer for a while. It's also
 * sent when the next ones are taken out, and when the person leaves the screen, the app, the company or their account.
 */
export function useUndoable<Key>(change: UndoableChange<Key>) {
  const latest = useRef(change);
  const held = useRef<ReadonlySet<Key>>(new Set());
  const banner = useRef<ToastHandle>(null);
  const [heldKeys, setHeldKeys] = useState<ReadonlySet<Key>>(new Set());
  useInsertionEffect(() => {
    latest.current = change;
  });

  const take = useCallback(function take(keys: Key[]) {
    function hold(next: Key[]) {
      held.current = new Set(next);
      setHeldKeys(held.current);
    }
    const { describe, send, container } = latest.current;
    // The second of two taps finds them gone.
    const taken = keys.filter((key) => !held.current.has(key));
    if (!taken.length && held.current.size > 0) return;
    const act = beginAct();
    const release = () => hold([...held.current].filter((key) => !taken.includes(key)));

    banner.current?.complete();
    hold([...held.current, ...taken]);
    banner.current = Toast.present([describe(taken.length)], {
      actionButtons: [{ text: 'UNDO', onPress: release }],
      onComplete: () => within(renewed(act), () => send(taken)).finally(release),
      modalContainer: container?.current,
    });
  }, []);

  useNavEvents({ onNavigationDidLeaveFocus: () => banner.current?.complete() });
  useEffect(() => () => banner.current?.complete(), []);

  return { heldKeys, take };
}
