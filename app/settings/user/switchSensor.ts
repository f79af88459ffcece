import { hideFailure, showFailure } from 'app/answers';
import {
  PREFERRED_AUTH_TYPE_STORAGE_KEY,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import { FingerprintAuthenticationResultType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { openAppSettings } from 'app/platform/outside/openOutside';
import { forgetSensor, isSensorForbidden } from 'app/platform/protection/biometrics';
import { hasCreatedPin, holdProof, ServerAuthType } from 'app/session/auth';
import { fetchCurrentUserAndSecurityInfo } from 'app/session/context';
import { navigate } from 'app/session/navigation';
import { checkIsSupported, doAuthenticate, doEnrol } from 'app/session/security';
import { outcomeOfRepeatable } from 'app/session/server';
import { getCurrentUser, userApi } from 'app/session/users';

/** Says what is missing, where the person can do something about it. */
export async function isSensorReady(): Promise<boolean> {
  if (await isSensorForbidden()) {
    const answer = await DismissibleAlert.ask(
      "Dozara App Would Like to Access Your Device's Biometrics",
      "This feature requires access to the device's biometrics",
      { showCancel: false, okLabel: 'Go To Settings' },
    );
    if (answer === 'ok') await openAppSettings();
    return false;
  }
  if (await checkIsSupported()) return true;
  DismissibleAlert.alertCompat(
    'Biometrics Not Available',
    "Set up a fingerprint or face in your phone's settings first.",
  );
  return false;
}

/** For somebody who has proved in another way who they are: from here on, the fingers that the phone knows open the app. */
export const enrolSensorOfOwner = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isStillProof = holdProof();
  const result = await doEnrol();
  const isEnrolled = result === FingerprintAuthenticationResultType.Success;
  if (isEnrolled && isStillProof()) await dispatch(changeAuthType('FINGERPRINT'));
};

/** The PIN goes on as it was. Whoever has none chooses it first: nothing else would let them back in. */
export const switchSensorOff = (): AppThunk<Promise<void>> => (dispatch, getState) =>
  dispatch(hasCreatedPin(getState()) ? stopUsingSensor() : choosePinInstead());

export const stopUsingSensor = () => changeAuthType('UNDECIDED');

/** It takes the owner's own finger: whoever merely holds the phone must not get a PIN of theirs in. */
const choosePinInstead = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isStillProof = holdProof();
  const result = await doAuthenticate('Confirm fingerprint to choose a PIN instead');
  if (result === FingerprintAuthenticationResultType.Success && isStillProof()) {
    await dispatch(navigate('CreateNewPin', { params: { isInsteadOfSensor: true } }));
  } else if (result === FingerprintAuthenticationResultType.FailChanged) {
    DismissibleAlert.alertCompat(
      'Choose a PIN First',
      'Tap “Change PIN”. You can then turn biometrics off.',
    );
  }
};

const NOT_CHANGED = 'Biometrics Not Changed';

/** Here and at the service, or nowhere: the lock must not ask for what the person believes to be off. */
const changeAuthType =
  (name: 'FINGERPRINT' | 'UNDECIDED'): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    hideFailure(NOT_CHANGED);
    const type = ServerAuthType[name];
    const { userUpdatePreferredAuthorizationType } = userApi.endpoints;
    const command = { mobileAuthorizationType: type };
    const change = () =>
      dispatch(userUpdatePreferredAuthorizationType.initiate({ command })).unwrap();
    const userBefore = getCurrentUser(getState());
    const outcome = await outcomeOfRepeatable(change);
    if (getCurrentUser(getState())?.UserKey !== userBefore?.UserKey) return;
    if (outcome.end !== 'done') {
      showFailure(NOT_CHANGED, outcome);
      // The service may have taken it all the same.
      dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch: true })).catch(() => undefined);
      return;
    }
    if (name === 'UNDECIDED') await forgetSensor().catch(warn);
    await storeDataInLocalStorage(PREFERRED_AUTH_TYPE_STORAGE_KEY, name).catch(warn);
    await dispatch({ type: 'UPDATE_PREFERRED_AUTH_TYPE', payload: Promise.resolve(name) });
    const { securityInfo } = getState().auth;
    // The next lock may come before the service is asked again.
    dispatch(
      userApi.util.updateQueryData('userGetMobileUserInfo', undefined, (info) => {
        info.mobileAuthorizationType = type;
      }),
    );
    dispatch({
      type: 'FETCH_SECURITY_INFO_FULFILLED',
      payload: { ...securityInfo, MobileAuthorizationType: type },
    });
  };

const warn = (error: unknown) => Log.warn(error, { logTag: 'Security' });
