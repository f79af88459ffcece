export * from './actions';
export {
  endExpiredSession,
  isSignOutUnderWay,
  navigateToLogout,
  signOutOnce,
  tellNotSaved,
  waitForSignOut,
} from './endSession';
export { forgetProofs, getProof, holdProof, lockApp, lockForAbsence, type Proof } from './proof';
export * from './selectors';
export { authReducer, initialState } from './slice';
export {
  compareClocks,
  isSameUser,
  isTokenExpired,
  isTokenExpiringSoon,
  parseJwt,
} from './tokens';
export {
  type FeatureSwitch,
  type SecurityInfo,
  ServerAuthType,
  type ServerAuthTypeName,
} from './types';
export { useSheetOpen } from './useSheetOpen';
