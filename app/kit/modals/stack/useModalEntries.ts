import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { secondTap } from '../../taps/secondTap';
import {
  type DrawModalFrame,
  MODAL_DISMISS_ALL_EVENT,
  MODAL_DISMISS_EVENT,
  MODAL_PRESENT_EVENT,
  type ModalEntryOptions,
  type ModalInstance,
  modalEventEmitter,
} from './ModalManager';

type ModalEntry = {
  modalInstance: ModalInstance;
  drawFrame: DrawModalFrame;
  isVisible: boolean;
  options: ModalEntryOptions;
};

/** The modals of one container, in the order in which they were presented. */
export function useModalEntries(containerId: string) {
  const latest = useRef<ModalEntry[]>([]);
  const isMounted = useRef(false);
  const [entries, setEntries] = useState<ModalEntry[]>([]);
  const [isConcealed, setIsConcealed] = useState(false);

  const change = useCallback((next: (entries: ModalEntry[]) => ModalEntry[]) => {
    latest.current = next(latest.current);
    setEntries(latest.current);
  }, []);

  const removeEntry = useCallback(
    (id: string) => change((all) => all.filter((entry) => entry.modalInstance.id !== id)),
    [change],
  );

  // A layout effect, so that a screen which opens an alert as it mounts finds its container listening.
  useLayoutEffect(
    function listenForModals() {
      function show(
        modalInstance: ModalInstance,
        drawFrame: DrawModalFrame,
        options: ModalEntryOptions,
      ) {
        if (options.hasBackdrop) secondTap.catch();
        change((all) => [...all, { modalInstance, drawFrame, isVisible: true, options }]);
      }
      function hide(id: string) {
        const closing = latest.current.find(({ modalInstance }) => modalInstance.id === id);
        if (closing?.options.hasBackdrop) secondTap.catch();
        change((all) =>
          all.map((entry) =>
            entry.modalInstance.id === id ? { ...entry, isVisible: false } : entry,
          ),
        );
      }
      modalEventEmitter.on(MODAL_PRESENT_EVENT + containerId, show);
      modalEventEmitter.on(MODAL_DISMISS_EVENT + containerId, hide);
      return () => {
        modalEventEmitter.off(MODAL_PRESENT_EVENT + containerId, show);
        modalEventEmitter.off(MODAL_DISMISS_EVENT + containerId, hide);
      };
    },
    [containerId, change],
  );

  useEffect(function followAppState() {
    function onAppState(state: AppStateStatus) {
      // iOS takes its picture for the app switcher just after "inactive": a half-written note about
      // a patient must not be on it.
      setIsConcealed(state !== 'active');
      if (state === 'background') dismissAll();
    }
    function dismissAll() {
      for (const { modalInstance, options } of latest.current) {
        if (options.dismissOnBackground) modalInstance.close();
      }
    }
    const subscription = AppState.addEventListener('change', onAppState);
    modalEventEmitter.on(MODAL_DISMISS_ALL_EVENT, dismissAll);
    return () => {
      subscription.remove();
      modalEventEmitter.off(MODAL_DISMISS_ALL_EVENT, dismissAll);
    };
  }, []);

  useEffect(function settleWhatIsLeftOnUnmount() {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      // On a later turn: the screen around this container first completes its banners. Still mounted
      // then means that React only ran the effects twice, as it does in development.
      queueMicrotask(() => {
        if (isMounted.current) return;
        for (const { modalInstance } of latest.current) modalInstance.close();
      });
    };
  }, []);

  return { entries, removeEntry, isConcealed };
}
