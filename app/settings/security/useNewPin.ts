import { clearDataInLocalStorage, LocalStorageSections } from 'app/foundation/localStorage';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { holdProof } from 'app/session/auth';
import { fetchCurrentUserAndSecurityInfo } from 'app/session/context';
import { createPin } from 'app/session/security';
import { describeError, ErrorKind, getErrorKind } from 'app/session/server';
import { useState } from 'react';

/**
 * The pad that takes a new PIN for the second time. Whatever goes wrong, it can be typed again.
 * `onCreated` learns whether the person who typed it is still the one in front of the app.
 */
export function useNewPin(
  firstPin: string,
  onCreated: (isStillProof: boolean) => Promise<unknown>,
) {
  const dispatch = useThunkDispatch();
  const [status, setStatus] = useState<'open' | 'sending' | 'closed'>('open');
  const [subtitle, setSubtitle] = useState('');

  async function onEnteredPin(pin: string) {
    if (pin !== firstPin) {
      setSubtitle('PIN does not match');
      return;
    }
    const isStillProof = holdProof();
    setSubtitle('');
    setStatus('sending');
    try {
      await dispatch(createPin(pin));
      setStatus('closed');
      await onCreated(isStillProof());
    } catch (error) {
      setStatus('closed');
      setSubtitle(await explain(error));
      setStatus('open');
      dispatch(refreshSecurityInfo());
    } finally {
      // The way around the old PIN, for whoever has forgotten it, closes with the first try.
      await clearDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow);
    }
  }

  return {
    onEnteredPin,
    subtitle,
    showLoadingSpinner: status === 'sending',
    isPinSuccess: status === 'closed',
  };
}

/** The service says itself what it has against a PIN; for anything else the pad has room. */
async function explain(error: unknown): Promise<string> {
  const { ErrorMessage } = (error ?? {}) as { ErrorMessage?: string | null };
  if (!ErrorMessage) {
    const isMissing = getErrorKind(error) === ErrorKind.Missing;
    return isMissing ? 'Your PIN was not saved. Please try again.' : describeError(error);
  }
  await DismissibleAlert.ask('PIN Error', ErrorMessage, { showCancel: false, isForAnybody: true });
  return '';
}

/** The PIN may have been stored although the answer was lost. */
const refreshSecurityInfo = (): AppThunk => (dispatch) => {
  dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch: true })).catch(() => undefined);
};
