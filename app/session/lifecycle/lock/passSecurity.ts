import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { BiometricAuthenticationType, FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk, RootState } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import {
  getProof,
  hasCreatedPin,
  hasSession,
  navigateToLogout,
  ServerAuthType,
  selectBiometricAuthenticationType,
  setIsEnhancedSecurityAuthenticated,
  setSignInProof,
} from 'app/session/auth';
import { navigate } from 'app/session/navigation';
import { isSecurityRoute, navigationSelectors } from 'app/session/place';
import {
  doEnrol,
  getBiometricAuthenticationType,
  updatePreferredAuthType,
} from 'app/session/security';
import { forgetLastStart } from 'app/session/server';
import { decideSecurity, type SecurityMoment, type SecuritySituation } from './securityDecision';

/** The start, the sign-in and the sign-out that stand here find their own way on. */
const NOTHING_TO_PROTECT = ['Launch', 'OIDCLogin', 'Logout'];

/** True: the person may go on. False: a security screen, or the sign-out, has taken over. */
export const passSecurity =
  (moment: SecurityMoment): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    await dispatch(getBiometricAuthenticationType());
    const situation = situationOf(getState(), moment);
    const decision = decideSecurity(situation);
    if (situation.isEnhancedSecurity || decision !== 'letIn') forgetLastStart();
    switch (decision) {
      case 'letIn':
        // A fresh sign-in proves as much as the PIN, and no more than that from here on.
        if (situation.proof === 'signIn') {
          dispatch(setIsEnhancedSecurityAuthenticated(true));
          await enrolChosenSensor(situation);
        }
        dispatch(setSignInProof(undefined));
        return true;
      case 'signOut':
        await dispatch(askForSignIn());
        return false;
      default: {
        Log.leaveBreadcrumb(`Navigate to ${decision}`);
        await dispatch(
          decision === 'CreatePin'
            ? navigate(decision, { params: { backGoesToLogin: true } })
            : navigate(decision),
        );
        return false;
      }
    }
  };

/** They may have chosen it on another phone, and this one may know somebody else's fingers. */
async function enrolChosenSensor(situation: SecuritySituation): Promise<void> {
  const { isEnhancedSecurity, authorizationType, hasSensor } = situation;
  const isWanted = authorizationType === ServerAuthType.FINGERPRINT && hasSensor;
  if (isEnhancedSecurity && isWanted) await doEnrol('Confirm fingerprint to use it from now on');
}

/** Nothing else can prove who they are: they have no PIN, or this phone has lost its sensor. */
export const askForSignIn = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { securityInfo } = getState().auth;
  if (securityInfo?.MobileAuthorizationType === ServerAuthType.FINGERPRINT) {
    Log.warn('Biometric authentication type does not align, logging user out', {
      logTag: 'Lifecycle',
    });
    await dispatch(updatePreferredAuthType('UNDECIDED'));
  }
  await dispatch(navigateToLogout());
  DismissibleAlert.alertCompat(
    'Please Log In Again',
    'You can then choose how to unlock the app from now on.',
  );
};

/** Whether what is in view belongs behind a security screen. */
export function isProofMissing(state: RootState): boolean {
  const screen = navigationSelectors.getCurrentRouteName(state) ?? '';
  if (isSecurityRoute(screen) || isWayIn(screen) || !hasSession(state)) return false;
  return decideSecurity(situationOf(state, 'resume')) !== 'letIn';
}

export const isWayIn = (routeName = '') => NOTHING_TO_PROTECT.includes(routeName);

function situationOf(state: RootState, moment: SecurityMoment): SecuritySituation {
  const { securityInfo } = state.auth;
  return {
    moment,
    proof: getProof(state),
    hasSensor: selectBiometricAuthenticationType(state) !== BiometricAuthenticationType.None,
    hidesDataInPlace: isFeatureEnabled(state, FeatureKey.EnhancedMobileSecurityUpdates),
    isEnhancedSecurity: securityInfo?.IsEnhancedSecurity ?? false,
    authorizationType: securityInfo?.MobileAuthorizationType ?? ServerAuthType.NONE,
    isPinCreated: hasCreatedPin(state),
  };
}
