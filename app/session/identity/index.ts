export { apiMutex } from './apiMutex';
export {
  IDENTITY_CALLBACK_URL,
  revokeToken,
  signInWithBrowser,
  type Tokens,
} from './identityProvider';
export { refresh } from './refresh';
export { forgetStoredIdentity, readStoredEmail, storeTokens } from './storedIdentity';
