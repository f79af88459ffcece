export { apiMutex } from './apiMutex';
export {
  endSignIn,
  isLateAnswer,
  revokeToken,
  signInWithBrowser,
  type Tokens,
} from './identityProvider';
export { refresh, renewInTurn } from './refresh';
export {
  forgetClearTextIdentity,
  forgetStoredIdentity,
  LEGACY_REFRESH_TOKEN,
  readStoredEmail,
  storeTokens,
} from './storedIdentity';
