import type { DozaraDate } from 'app/foundation/dates';
import { Log } from 'app/foundation/log';
import type { AuthState } from './types';

export function setBlockScreenState(isShowing: boolean) {
  Log.leaveBreadcrumb('Setting block screen state', { isShowing });
  return { type: 'SET_BLOCK_SCREEN_STATE', payload: isShowing };
}

export const setHasPhiEnabled = (isEnabled: boolean) => ({
  type: 'SET_HAS_PHI_ENABLED',
  payload: isEnabled,
});

export const setIsAuthorizingOIDC = (isAuthorizing: boolean) => ({
  type: 'SET_IS_AUTHORIZING_OIDC',
  payload: isAuthorizing,
});

export const setIsEnhancedSecurityAuthenticated = (isAuthenticated: boolean) => ({
  type: 'SET_IS_ENHANCED_SECURITY_AUTHENTICATED',
  payload: isAuthenticated,
});

export const setSignInProof = (proof: AuthState['signInProof']) => ({
  type: 'SET_SIGN_IN_PROOF',
  payload: proof,
});

export const setLastBackgroundTime = (time: DozaraDate) => ({
  type: 'SET_LAST_BACKGROUND_TIME',
  payload: time,
});

/** The other tokens stay: the next call renews the access token, or ends the session. */
export const clearAccessToken = () => ({
  type: 'SET_USER_IDENTIFIERS',
  payload: { accessToken: undefined },
});
