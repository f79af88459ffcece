import { AppState } from 'react-native';
import { type ModalContainerHandle, ModalManager } from '../modals/stack/ModalManager';
import { afterTimeOnTop } from './afterTimeOnTop';
import { type BannerButton, type BannerPosition, ToastBanner } from './ToastBanner';
import { afterTimeInApp } from './toastStore';

type ToastOptions = {
  type?: 'banner';
  position?: BannerPosition;
  /** After this time the toast completes by itself. */
  msToShow?: number;
  /** A press runs the button's action and dismisses the toast. */
  actionButtons?: readonly BannerButton[];
  /** Runs when the toast completes; never after a dismissal. */
  onComplete?: () => unknown;
  /** The global container unless given. */
  modalContainer?: ModalContainerHandle | null;
};

export type ToastHandle = { complete: () => void; dismiss: () => void };

const SLIDE_DISTANCE = 50;

/** Banners that tell an outcome, or offer to undo what then belongs in `onComplete`. */
export const Toast = { present, completeAll };

const shown = new Set<() => void>();

/** As if the time of every banner were over. */
function completeAll(): void {
  for (const complete of [...shown]) complete();
}

function present(
  textItems: readonly string[],
  {
    type = 'banner',
    position = 'bottom',
    msToShow = 5000,
    actionButtons = [],
    onComplete,
    modalContainer,
  }: ToastOptions = {},
): ToastHandle {
  if (type !== 'banner') throw new Error(`Unknown Toast type: ${type}`);
  const instance = ModalManager.buildInstance(modalContainer);
  const complete = () => instance.resolve();
  shown.add(complete);

  // What can be undone is sent in time, whatever lies over it.
  const stopTimer = (onComplete ? afterTimeInApp : afterTimeOnTop)(msToShow, complete);
  // Nobody can undo any more once the app is left: what was archived must not come back unsent.
  const appState = AppState.addEventListener('change', (state) => {
    if (state === 'background' && onComplete) complete();
  });
  const stopWaiting = () => {
    shown.delete(complete);
    stopTimer();
    appState.remove();
  };
  instance.promise.then(() => {
    stopWaiting();
    return onComplete?.();
  }, stopWaiting);

  const buttons = actionButtons.map(({ text, onPress }) => ({
    text,
    onPress() {
      // A banner that has run out can still be touched while it slides away.
      if (instance.isSettled) return;
      onPress?.();
      instance.dismiss();
    },
  }));
  ModalManager.present(instance, {
    BodyComponent: ToastBanner,
    bodyProps: {
      textItems,
      position,
      actionButtons: buttons,
      isAtScreenEdge: instance.modalContainerId === '' && position === 'bottom',
    },
    showBackdrop: false,
    animationType: 'slide',
    dismissOnBackground: false,
    ...(position !== 'center' && { position, contentHeight: SLIDE_DISTANCE }),
  });
  return { complete, dismiss: instance.dismiss };
}
