import { AppState } from 'react-native';
import { audience } from '../modals/stack/audience';
import { type ModalContainerHandle, ModalManager } from '../modals/stack/ModalManager';
import { afterTimeOnTop } from './afterTimeOnTop';
import { type BannerButton, type BannerPosition, ToastBanner } from './ToastBanner';
import { afterTimeInApp } from './toastStore';

type ToastOptions = {
  type?: 'banner';
  position?: BannerPosition;
  /** After this time the toast completes by itself. Null: it waits for the person. */
  msToShow?: number | null;
  /** A press runs the button's action and dismisses the toast. */
  actionButtons?: readonly BannerButton[];
  /** Runs when the toast completes; never after a dismissal. */
  onComplete?: () => unknown;
  /** Asked on every page that comes: whether the person is by now where the buttons lead. */
  isNeedless?: () => boolean;
  /** The global container unless given. */
  modalContainer?: ModalContainerHandle | null;
};

export type ToastHandle = { complete: () => void; dismiss: () => void };

const SLIDE_DISTANCE = 50;

/** Banners that tell an outcome, or offer to undo what then belongs in `onComplete`. */
export const Toast = { present, completeAll, turnPage };

interface Shown {
  complete: () => void;
  isNeedless?: () => boolean;
}

const shown = new Set<Shown>();

/** As if the time of every banner were over. */
function completeAll(): void {
  for (const { complete } of [...shown]) complete();
}

/** Another page is in view. */
function turnPage(): void {
  for (const { complete, isNeedless } of [...shown]) if (isNeedless?.()) complete();
}

function present(
  textItems: readonly string[],
  {
    type = 'banner',
    position = 'bottom',
    msToShow = 5000,
    actionButtons = [],
    onComplete,
    isNeedless,
    modalContainer,
  }: ToastOptions = {},
): ToastHandle {
  if (type !== 'banner') throw new Error(`Unknown Toast type: ${type}`);
  const instance = ModalManager.buildInstance(modalContainer);
  const complete = () => instance.resolve();
  const self = { complete, isNeedless };
  shown.add(self);

  // What can be undone is sent in time, whatever lies over it.
  const stopTimer = (onComplete ? afterTimeInApp : afterTimeOnTop)(msToShow, complete);
  // Nobody can undo any more once the app is left: what was archived must not come back unsent.
  const appState = AppState.addEventListener('change', (state) => {
    if (state === 'background' && onComplete) complete();
  });
  const stopWaiting = () => {
    shown.delete(self);
    stopTimer();
    appState.remove();
  };
  instance.promise.then(() => {
    stopWaiting();
    return onComplete?.();
  }, stopWaiting);

  const buttons = (audience.isThere() ? actionButtons : []).map(({ text, onPress }) => ({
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
      isLasting: msToShow === null,
      isAtScreenEdge: instance.modalContainerId === '' && position === 'bottom',
    },
    showBackdrop: false,
    animationType: 'slide',
    dismissOnBackground: false,
    ...(position !== 'center' && { position, contentHeight: SLIDE_DISTANCE }),
  });
  return { complete, dismiss: instance.dismiss };
}
