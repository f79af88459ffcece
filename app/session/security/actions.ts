import { handleAsSpecificErrorIfAppropriate } from 'app/foundation/errors';
import {
  PREFERRED_AUTH_TYPE_STORAGE_KEY,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import { askPatiently } from 'app/foundation/patience';
import type { AppThunk } from 'app/foundation/state';
import { ServerAuthType, type ServerAuthTypeName } from 'app/session/auth';
import { Api } from 'app/session/server';
import { doCancel, doGetBiometricAuthenticationType } from './biometrics';

export const createPin =
  (pin: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch({ type: 'CREATE_PIN', payload: postPin(pin) });
  };

async function postPin(pin: string) {
  const answer = await sendPin<{ HasError?: boolean }>('user/pin', pin);
  if (answer?.HasError) throw answer;
  return answer;
}

export const authenticatePin = (pin: string) => ({
  type: 'AUTHENTICATE_PIN',
  payload: sendPin<boolean>('user/pin/authenticate', pin, 'boolean'),
});

/** The person waits for the answer at the door. */
const sendPin = <Answer>(path: string, pin: string, expects?: 'boolean') =>
  askPatiently((signal) =>
    Api._postJson<Answer>(
      path,
      { MobilePIN: pin },
      { suppressConsoleLogs: true, isRepeatable: true, expects, signal },
    ),
  );

export const getBiometricAuthenticationType = () => ({
  type: 'GET_BIOMETRIC_AUTHENTICATION_TYPE',
  payload: doGetBiometricAuthenticationType(),
});

export function cancelFingerprintAuthentication() {
  doCancel();
  return { type: 'AUTHENTICATE_FINGERPRINT_CANCEL' };
}

/**
 * The choice holds on this device even when the service can't be told. But whoever comes next asks the
 * service for it, and an older answer would offer the choice again, to whoever holds the phone.
 */
export const updatePreferredAuthType =
  (name: ServerAuthTypeName): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // A full phone must not keep them out: the store and the service know the choice as well.
    await storeDataInLocalStorage(PREFERRED_AUTH_TYPE_STORAGE_KEY, name).catch((error) =>
      Log.warn(error, { logTag: 'Security' }),
    );
    const report = askPatiently((signal) =>
      Api._postJson(
        'user/updatePreferredAuthType',
        { MobileAuthorizationType: ServerAuthType[name] },
        { isRepeatable: true, signal },
      ),
    );
    await dispatch({ type: 'UPDATE_PREFERRED_AUTH_TYPE', payload: Promise.resolve(name) });
    // The choice holds all the same: a failure is told as one that nobody else deals with.
    await report.catch(handleAsSpecificErrorIfAppropriate);
  };
