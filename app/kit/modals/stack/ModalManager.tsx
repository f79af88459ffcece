import { EventEmitter } from 'eventemitter3';
import type { ComponentType, ReactElement } from 'react';
import { StackableModal, type StackableModalProps } from './StackableModal';

/**
 * One showing of a modal. Its promise settles exactly once: OK fulfils it, every other way of
 * closing fails it without a reason. Whoever does not care about the outcome need not handle it.
 */
export type ModalInstance<Value = unknown> = {
  readonly id: string;
  /** Empty for the global container. */
  readonly modalContainerId: string;
  /** By the time its handlers run, the container has been told to hide the modal. */
  readonly promise: Promise<Value>;
  resolve(value?: Value): void;
  reject(reason?: unknown): void;
  dismiss(): void;
  /** As `dismiss`, but nobody answered: the phone was put down, or the screen left. */
  close(): void;
  isClosed: boolean;
  /** True at once, while the handlers of `promise` still wait for their turn. */
  isSettled: boolean;
  /** What a body has gathered so far; its OK button resolves with it. */
  resolveValue?: Value;
};

/** What a `ModalContainer` gives through its `ref`. */
export type ModalContainerHandle = { getId: () => string };

export type ModalBodyProps = { modalInstance: ModalInstance };

type PresentOptions<BodyProps extends ModalBodyProps> = Partial<
  Pick<
    StackableModalProps,
    | 'showBackdrop'
    | 'backdropColor'
    | 'backdropOpacity'
    | 'animationType'
    | 'animationDuration'
    | 'position'
    | 'contentHeight'
    | 'onBackButtonPress'
    | 'onBackdropPress'
  >
> & {
  BodyComponent: ComponentType<BodyProps>;
  bodyProps?: Omit<BodyProps, 'modalInstance'>;
  dismissOnBackground?: boolean;
  /** It is for whoever holds the phone. Everything else waits until they have proved who they are. */
  isForAnybody?: boolean;
};

export type DrawModalFrame = (
  props: Pick<StackableModalProps, 'isVisible' | 'onHide'>,
) => ReactElement;
export type ModalEntryOptions = {
  dismissOnBackground: boolean;
  hasBackdrop: boolean;
  isForAnybody: boolean;
};

export const MODAL_PRESENT_EVENT = 'MODAL_PRESENT';
export const MODAL_DISMISS_EVENT = 'MODAL_DISMISS';
export const MODAL_DISMISS_ALL_EVENT = 'MODAL_DISMISS_ALL';
export const modalEventEmitter = new EventEmitter();

export const ModalManager = { buildInstance, present, dismissAll };

/** What happens to them by itself when the app goes to the background. */
function dismissAll(): void {
  modalEventEmitter.emit(MODAL_DISMISS_ALL_EVENT);
}

function buildInstance<Value = unknown>(
  container?: ModalContainerHandle | null,
): ModalInstance<Value> {
  const id = String(Math.random());
  const modalContainerId = container?.getId() ?? '';
  let fulfil: (value: Value) => void;
  let fail: (reason?: unknown) => void;
  const promise = new Promise<Value>((onFulfil, onFail) => {
    fulfil = onFulfil;
    fail = onFail;
  }).finally(() => modalEventEmitter.emit(MODAL_DISMISS_EVENT + modalContainerId, id));
  promise.catch(() => {
    // A closed modal is no failure: without this, every unwatched Cancel would be reported as one.
  });

  const instance: ModalInstance<Value> = {
    id,
    modalContainerId,
    promise,
    isSettled: false,
    isClosed: false,
    resolve(value) {
      instance.isSettled = true;
      fulfil(value as Value);
    },
    reject(reason) {
      instance.isSettled = true;
      fail(reason);
    },
    dismiss: () => instance.reject(),
    close() {
      instance.isClosed ||= !instance.isSettled;
      instance.dismiss();
    },
  };
  return instance;
}

function present<Value, BodyProps extends ModalBodyProps>(
  modalInstance: ModalInstance<Value>,
  options: PresentOptions<BodyProps>,
): ModalInstance<Value> {
  const {
    BodyComponent,
    bodyProps,
    dismissOnBackground = true,
    isForAnybody = false,
    ...frameOptions
  } = options;
  if (!BodyComponent) throw new Error('Missing BodyComponent option when presenting modal.');

  const allBodyProps = { ...bodyProps, modalInstance } as unknown as BodyProps;
  const drawFrame: DrawModalFrame = ({ isVisible, onHide }) => (
    <StackableModal {...frameOptions} isVisible={isVisible} onHide={onHide}>
      <BodyComponent {...allBodyProps} />
    </StackableModal>
  );

  modalEventEmitter.emit(
    MODAL_PRESENT_EVENT + modalInstance.modalContainerId,
    modalInstance,
    drawFrame,
    {
      dismissOnBackground,
      hasBackdrop: options.showBackdrop ?? true,
      isForAnybody,
    } satisfies ModalEntryOptions,
  );
  return modalInstance;
}
