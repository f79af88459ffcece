import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey, PromiseStateType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { isSecurityRoute, navigationSelectors } from 'app/session/place';

export const getUserAuthInfo = (state: RootState) => state.auth.userAuthInfo;
export const getAccessToken = (state: RootState) => state.auth.userAuthInfo?.accessToken;
export const getRefreshToken = (state: RootState) => state.auth.userAuthInfo?.refreshToken;

export const isUserAuthenticated = (state: RootState) => Boolean(getAccessToken(state));
/** A refresh token alone will do: the first call brings new ones, or ends the session. */
export const hasSession = (state: RootState) =>
  isUserAuthenticated(state) || Boolean(getRefreshToken(state));

export const getIsShowingBlockScreen = (state: RootState) => state.auth.isShowingBlockScreen;
export const getIsAuthorizingOIDC = (state: RootState) => state.auth.isAuthorizingOIDC;
const getCreatePinStatus = (state: RootState) => state.auth.createPinStatus;
/** `getBiometricAuthenticationType` is the action that asks the device. */
export const selectBiometricAuthenticationType = (state: RootState) =>
  state.auth.biometricAuthenticationType;

export const getTimesPhiHidden = (state: RootState) => state.auth.timesPhiHidden;
export const getIsEnhancedSecurityAuthenticated = (state: RootState) =>
  state.auth.isEnhancedSecurityAuthenticated;
export const getSecurityInfo = (state: RootState) => state.auth.securityInfo;
export const getHasEnhancedSecurity = (state: RootState) =>
  state.auth.securityInfo?.IsEnhancedSecurity;
export const getMobileAuthorizationType = (state: RootState) =>
  state.auth.securityInfo?.MobileAuthorizationType;
export const isPinCreated = (state: RootState) => state.auth.securityInfo?.IsPinCreated ?? false;
/** Also when the service's last word on it is older than the PIN. */
export const hasCreatedPin = (state: RootState) =>
  isPinCreated(state) || getCreatePinStatus(state) === PromiseStateType.Fulfilled;

/** Pop-ups and sheets would show above the block screen and the PIN screens. */
export function isOverlayHidden(state: RootState): boolean {
  const isAtSecurityScreen = isSecurityRoute(navigationSelectors.getCurrentRouteName(state));
  return getIsShowingBlockScreen(state) || isAtSecurityScreen;
}

export const isEnhancedSecurityAndResetSecurityPinEnabled = (state: RootState) =>
  isFeatureEnabled(state, FeatureKey.MobileUserSettingsResetSecurityPin) &&
  getHasEnhancedSecurity(state) === true;
export const isRoomDefaultNotificationsEnabled = (state: RootState) =>
  isFeatureEnabled(state, FeatureKey.RoomDefaultNotifications);
