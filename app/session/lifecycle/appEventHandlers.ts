import {
  API_ERROR_EVENT,
  INSUFFICIENT_STORAGE_EVENT,
  REVEAL_HIDDEN_DATA_EVENT,
  UNAUTHORIZED_ACCESS_EVENT,
  useEventListener,
} from 'app/foundation/appEvents';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { watchLinks } from 'app/platform/incomingLinks';
import { navigateToLogout } from 'app/session/auth';
import { isRouteName, navigationSelectors, popToTop, push, reset } from 'app/session/navigation';
import { openDozaraInAppStore } from 'app/session/updates';
import { useEffect, useRef } from 'react';
import { handleDeepLink } from './openLink';

interface EventAlert {
  title?: string;
  message: string;
  button: string;
  action?: () => unknown;
}

/** Turns what goes wrong anywhere in the app into one alert at a time, and follows links. */
export function useAppEventHandlers(): void {
  const dispatch = useThunkDispatch();
  const isShowingAlert = useRef(false);

  function show({ title, message, button, action }: EventAlert) {
    if (isShowingAlert.current) return;
    isShowingAlert.current = true;
    function finish() {
      action?.();
      isShowingAlert.current = false;
    }
    DismissibleAlert.alertCompat(title, message, [{ text: button, onPress: finish }], {
      onDismiss: finish,
    });
  }

  useEventListener(API_ERROR_EVENT, function tellFailure(response: { status: number }) {
    const isRefused = response.status === 403;
    const isFailed = response.status === 400 || response.status >= 500;
    show({
      message: isRefused
        ? 'You do not have access to perform this action.'
        : 'An error has occurred.',
      button: 'OK',
      action: () => {
        if (isRefused) dispatch(reset('SelectCompany', { key: null }));
        else if (isFailed) dispatch(popToTop());
      },
    });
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
    dispatch(navigateToLogout());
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
