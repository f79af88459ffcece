import { Log } from 'app/foundation/log';
import { BiometricAuthenticationType, FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk, RootState } from 'app/foundation/state';
import {
  getBiometricAuthenticationType,
  getIsEnhancedSecurityAuthenticated,
  isFeatureEnabled,
  navigateToLogout,
  ServerAuthType,
  selectBiometricAuthenticationType,
  updatePreferredAuthType,
} from 'app/session/auth';
import { navigate } from 'app/session/navigation';
import { decideSecurity, type SecurityMoment, type SecuritySituation } from './securityDecision';

/** True: the person may go on. False: a security screen, or the sign-out, has taken over. */
export const passSecurity =
  (moment: SecurityMoment): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    await dispatch(getBiometricAuthenticationType());
    const decision = decideSecurity(situationOf(getState(), moment));
    if (decision === 'letIn') return true;

    if (decision === 'signOut') {
      Log.warn('Biometric authentication type does not align, logging user out', {
        logTag: 'Lifecycle',
      });
      await dispatch(updatePreferredAuthType('UNDECIDED'));
      await dispatch(navigateToLogout());
      return false;
    }

    Log.leaveBreadcrumb(`Navigate to ${decision}`);
    const params = decision === 'CreatePin' ? { backGoesToLogin: true } : undefined;
    await dispatch(navigate(decision, { params }));
    return false;
  };

function situationOf(state: RootState, moment: SecurityMoment): SecuritySituation {
  const { securityInfo } = state.auth;
  return {
    moment,
    hasSensor: selectBiometricAuthenticationType(state) !== BiometricAuthenticationType.None,
    hidesDataInPlace: isFeatureEnabled(state, FeatureKey.EnhancedMobileSecurityUpdates),
    isEnhancedSecurity: securityInfo?.IsEnhancedSecurity ?? false,
    isAuthenticated: getIsEnhancedSecurityAuthenticated(state),
    authorizationType: securityInfo?.MobileAuthorizationType ?? ServerAuthType.NONE,
    isPinCreated: securityInfo?.IsPinCreated ?? false,
  };
}
