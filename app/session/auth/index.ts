export * from './actions';
export {
  checkIsSupported,
  doAuthenticate,
  doCancel,
  doGetBiometricAuthenticationType,
} from './biometrics';
export { IDENTITY_CALLBACK_URL } from './identityProvider';
export { refresh } from './refresh';
export {
  getAccessToken,
  getCreatePinStatus,
  getHasEnhancedSecurity,
  getIsAuthorizingOIDC,
  getIsEnhancedSecurityAuthenticated,
  getIsFingerprintSupported,
  getIsFingerprintSupportedStatus,
  getIsShowingBlockScreen,
  getMobileAuthorizationType,
  getRefreshToken,
  getUserAuthInfo,
  isEnhancedSecurityAndResetSecurityPinEnabled,
  isFeatureEnabled,
  isMobilePriorityAvailableShiftsEnabled,
  isOverlayHidden,
  isPinCreated,
  isRoomDefaultNotificationsEnabled,
  selectBiometricAuthenticationType,
} from './selectors';
export { authorizeOIDC, reauthorizeUser } from './signIn';
export { navigateToLogout } from './signOut';
export { authReducer, initialState } from './slice';
export { readStoredEmail } from './storedIdentity';
export { getTokenExpiry, isTokenExpired, isTokenExpiringSoon, parseJwt } from './tokens';
export {
  type AuthState,
  type FeatureSwitch,
  type SecurityInfo,
  ServerAuthType,
  type ServerAuthTypeName,
  type UserAuthInfo,
} from './types';
