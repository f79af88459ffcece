import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk, RootState } from 'app/foundation/state';
import {
  checkIsSupported,
  getIsEnhancedSecurityAuthenticated,
  isFeatureEnabled,
  navigateToLogout,
  ServerAuthType,
  setBlockScreenState,
  updatePreferredAuthType,
} from 'app/session/auth';
import { navigate } from 'app/session/navigation';
import {
  decideSecurity,
  type SecurityMoment,
  type SecurityScreen,
  type SecuritySituation,
} from './securityDecision';

/** True: the person may go on. False: a security screen, or the sign-out, has taken over. */
export const passSecurity =
  (moment: SecurityMoment): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const decision = decideSecurity(
      situationOf(getState(), moment, await checkIsSupported().catch(() => false)),
    );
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
    await dispatch(navigate(decision, { params: paramsOf(decision, moment) }));
    dispatch(setBlockScreenState(false));
    return false;
  };

function situationOf(
  state: RootState,
  moment: SecurityMoment,
  hasSensor: boolean,
): SecuritySituation {
  const { securityInfo } = state.auth;
  return {
    moment,
    hasSensor,
    hidesDataInPlace: isFeatureEnabled(state, FeatureKey.EnhancedMobileSecurityUpdates),
    isEnhancedSecurity: securityInfo?.IsEnhancedSecurity ?? false,
    isAuthenticated: getIsEnhancedSecurityAuthenticated(state),
    authorizationType: securityInfo?.MobileAuthorizationType ?? ServerAuthType.NONE,
    isPinCreated: securityInfo?.IsPinCreated ?? false,
  };
}

function paramsOf(screen: SecurityScreen, moment: SecurityMoment) {
  if (screen === 'CreatePin') return { backGoesToLogin: true };
  if (screen === 'EnhancedSecurityInfoEntry' && moment === 'resume') return { fromResume: true };
  return undefined;
}
