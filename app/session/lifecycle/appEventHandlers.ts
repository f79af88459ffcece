import {
  API_ERROR_EVENT,
  INSUFFICIENT_STORAGE_EVENT,
  REVEAL_HIDDEN_DATA_EVENT,
  UNAUTHORIZED_ACCESS_EVENT,
  type UntoldFailure,
  useEventListener,
} from 'app/foundation/appEvents';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { watchLinks } from 'app/platform/outside/incomingLinks';
import { endExpiredSession } from 'app/session/auth';
import { isRouteName, push } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { describeFailure } from 'app/session/server';
import { openDozaraInAppStore } from 'app/session/updates';
import { useEffect, useRef } from 'react';
import { handleDeepLink } from './openLink';

interface EventAlert {
  title?: string;
  message: string;
  button: string;
  action?: () => unknown;
}

/** Turns what goes wrong anywhere in the app into alerts, and follows links. */
export function useAppEventHandlers(): void {
  const dispatch = useThunkDispatch();
  const shownMessages = useRef(new Set<string>());

  /** Calls often fail together, or again with each try: the same words never stand there twice. */
  function show({ title, message, button, action }: EventAlert) {
    const shown = shownMessages.current;
    if (shown.has(message)) return;
    shown.add(message);
    function finish() {
      action?.();
      shown.delete(message);
    }
    DismissibleAlert.alertCompat(title, message, [{ text: button, onPress: finish }], {
      onDismiss: finish,
    });
  }

  // The screen stays as it is: what was typed there can be sent again.
  useEventListener(API_ERROR_EVENT, async function tellFailure({ title, error }: UntoldFailure) {
    show({ title, message: await describeFailure(error), button: 'OK' });
  });

  useEventListener(INSUFFICIENT_STORAGE_EVENT, function askForSpace() {
    show({
      title: 'Insufficient Storage',
      message: 'You must clear space on your device and update the app before continuing.',
      button: 'Update',
      action: openDozaraInAppStore,
    });
  });

  useEventListener(UNAUTHORIZED_ACCESS_EVENT, function signOut() {
    dispatch(endExpiredSession());
  });

  useEventListener(REVEAL_HIDDEN_DATA_EVENT, function askForProof() {
    dispatch(openRevealScreen());
  });

  useEffect(
    function followLinks() {
      return watchLinks((url) => dispatch(handleDeepLink(url)));
    },
    [dispatch],
  );
}

/** Every item of the drawer that shows patient data has such a screen of its own. */
const openRevealScreen = (): AppThunk => (dispatch, getState) => {
  const screen = `${navigationSelectors.getSelectedDrawerRouteName(getState())}RevealHiddenData`;
  if (isRouteName(screen)) dispatch(push(screen));
};
