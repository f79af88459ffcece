import { signedOut } from 'app/foundation/errors';
import { Platform } from 'react-native';
import { audience } from '../modals/stack/audience';
import { type ModalInstance, ModalManager } from '../modals/stack/ModalManager';
import { AlertPrompt } from './AlertPrompt';
import type {
  AlertContent,
  AlertOptions,
  CompatButton,
  CompatOptions,
  PromptInputOptions,
  PromptOptions,
} from './alertTypes';
import { CommonDismissibleAlert } from './CommonDismissibleAlert';
import { DismissibleAlertIOS } from './DismissibleAlertIOS';
import { DismissibleAlertMaterial } from './DismissibleAlertMaterial';

/** Fulfilled with the text typed, if any. */
export type AlertInstance = ModalInstance<string | undefined>;

/** "closed": by the app itself, as it does when the phone is put down. Nobody said no. */
export type AlertAnswer = 'ok' | 'cancel' | 'closed';

/** The app's dialogs. The returned instance's promise is fulfilled by OK, and fails otherwise. */
export const DismissibleAlert = { alert, alertCompat, answerTo, ask, prompt, question };

function alert(
  title?: string | null,
  content?: AlertContent | null,
  { cancelable = true, isForAnybody, level, textEntry, ...look }: AlertOptions = {},
): AlertInstance {
  const instance = ModalManager.buildInstance<string | undefined>();
  const isQuestion = look.showCancel !== false && !isForAnybody;
  if (isQuestion && !audience.isThere()) {
    instance.close();
    return instance;
  }
  const dismissIfAllowed = () => {
    if (cancelable) instance.dismiss();
  };
  const frame = {
    animationType: 'fade',
    position: 'center',
    isForAnybody,
    onBackButtonPress: dismissIfAllowed,
    onBackdropPress: dismissIfAllowed,
  } as const;
  if (level !== undefined && typeof content === 'string') {
    const { okLabel, cancelLabel, showCancel = true } = look;
    return ModalManager.present(instance, {
      ...frame,
      BodyComponent: CommonDismissibleAlert,
      bodyProps: {
        title,
        subtitle: content,
        okLabel,
        cancelLabel,
        alertLevel: level,
        isDualButtons: showCancel,
        showCancel,
        isInputPrompt: textEntry !== undefined,
        defaultValue: textEntry?.atFirst,
        maxLengthTextInput: textEntry?.maxLength,
      },
    });
  }
  return ModalManager.present(instance, {
    ...frame,
    BodyComponent: Platform.OS === 'ios' ? DismissibleAlertIOS : DismissibleAlertMaterial,
    bodyProps: { ...look, title, Content: content ?? '' },
  });
}

/** Each kind of alert has words of its own for its buttons: the app's questions have the same everywhere. */
const ANSWERS = { okLabel: 'OK', cancelLabel: 'Cancel' };

function question(...[title, content, look]: Parameters<typeof alert>): AlertInstance {
  return alert(title, content, { ...ANSWERS, ...look });
}

/** For questions whose "Cancel" has consequences. */
async function ask(...asked: Parameters<typeof alert>): Promise<AlertAnswer> {
  const [, , { isForAnybody, showCancel } = {}] = asked;
  return answerTo(question(...asked), isForAnybody || showCancel === false);
}

/**
 * Rejects once its person has signed out: then there is nobody to ask again, nor to go on with. `isToldOnly`: there was
 * nothing to answer.
 */
async function answerTo(instance: AlertInstance, isToldOnly = false): Promise<AlertAnswer> {
  const answer = await instance.promise.then(
    () => 'ok' as const,
    () => (instance.isClosed ? 'closed' : 'cancel'),
  );
  if (answer === 'closed' && !audience.isThere() && !isToldOnly) throw signedOut();
  return answer;
}

/** At most two buttons, in the manner of the platform's own alert call. */
function alertCompat(
  title?: string | null,
  message?: AlertContent | null,
  buttons?: readonly CompatButton[] | null,
  { cancelable, onDismiss, defaultValue }: CompatOptions = {},
): AlertInstance {
  if (!buttons?.length) return alert(title, message, { showCancel: false });
  const { ok, cancel } = assignButtons(buttons);
  const instance = alert(title, message, {
    cancelable,
    showOk: Boolean(ok),
    okLabel: ok?.text,
    showCancel: Boolean(cancel),
    cancelLabel: cancel?.text,
  });
  // A handler that fails is nobody's answer: it goes to the app's error reporting, not to the other.
  instance.promise.then(
    (value) => ok?.onPress?.(value ?? defaultValue),
    (reason) => (cancel?.onPress ?? onDismiss)?.(reason ?? defaultValue),
  );
  return instance;
}

async function prompt(
  title?: string | null,
  buttons?: readonly CompatButton[] | null,
  { subTitle, ...options }: PromptOptions = {},
  inputOptions: PromptInputOptions = {},
): Promise<AlertInstance> {
  return alertCompat(
    title,
    ({ modalInstance }) => (
      <AlertPrompt
        inputOptions={inputOptions}
        modalInstance={modalInstance}
        subTitle={subTitle}
        title={title}
      />
    ),
    buttons,
    { ...options, defaultValue: inputOptions.defaultValue },
  );
}

function assignButtons(buttons: readonly CompatButton[]): {
  ok?: CompatButton;
  cancel?: CompatButton;
} {
  const [first, second] = buttons;
  if (buttons.length > 2) {
    throw new Error(
      'Only 2 buttons (OK and CANCEL) are supported for DismissibleAlerts at this time',
    );
  }
  if (!second) return first?.type === 'cancel' ? { cancel: first } : { ok: first };
  if (first?.type && first.type === second.type) {
    throw new Error(
      `Oops. You can only have one button of a given type. You have multiple buttons with a type of: ${first.type}`,
    );
  }
  return second.type === 'cancel' ? { ok: first, cancel: second } : { cancel: first, ok: second };
}
