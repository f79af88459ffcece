import type { ComponentType } from 'react';
import { Platform } from 'react-native';
import { ModalManager } from '../modals/stack/ModalManager';
import { CommonAlertAndroid, CommonAlertIos, type CommonAlertProps } from './CommonAlertBodies';
import type { AlertLevel } from './commonAlertLook';

type CommonAlertOkButton = {
  label?: string;
  /** Gets the text typed, or nothing when the alert has no text entry. */
  onPress?: (text?: string) => unknown;
};
type CommonAlertCancelButton = { label?: string; onPress?: () => unknown };

/** The alert whose colours follow its `AlertLevel`, opened with `showAlert`. */
const CommonDismissibleAlertAndroid = withShowAlert(CommonAlertAndroid);
const CommonDismissibleAlertIos = withShowAlert(CommonAlertIos);
export const CommonDismissibleAlert =
  Platform.OS === 'android' ? CommonDismissibleAlertAndroid : CommonDismissibleAlertIos;

function withShowAlert(Body: ComponentType<CommonAlertProps>) {
  return Object.assign(Body, { showAlert });

  function showAlert(
    title: string,
    subtitle: string,
    alertLevel: AlertLevel,
    okButton?: CommonAlertOkButton | null,
    /** null: there is nothing to choose. */
    cancelButton?: CommonAlertCancelButton | null,
    backdropCancels = true,
    isDualButtons = false,
    isInputPrompt = false,
    maxLengthTextInput?: number,
  ): void {
    const instance = ModalManager.buildInstance<string | undefined>();
    let hasCancelled = false;
    function cancel() {
      if (hasCancelled) return;
      hasCancelled = true;
      try {
        cancelButton?.onPress?.();
      } finally {
        instance.dismiss();
      }
    }
    function cancelFromOutside() {
      if (backdropCancels && !instance.isSettled) cancel();
    }

    ModalManager.present(instance, {
      BodyComponent: Body,
      bodyProps: {
        title,
        subtitle,
        alertLevel,
        okLabel: okButton?.label,
        cancelLabel: cancelButton?.label,
        isDualButtons,
        showCancel: cancelButton === null ? false : undefined,
        isInputPrompt,
        maxLengthTextInput,
      },
      animationType: 'fade',
      position: 'center',
      onBackButtonPress: cancelFromOutside,
      onBackdropPress: cancelFromOutside,
    });
    // A failing OK action goes to the app's error reporting; it does not mean "Cancel".
    instance.promise.then(() => okButton?.onPress?.(instance.resolveValue), cancel);
  }
}
