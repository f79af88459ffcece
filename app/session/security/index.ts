export {
  authenticatePin,
  cancelFingerprintAuthentication,
  createPin,
  getBiometricAuthenticationType,
  updatePreferredAuthType,
} from './actions';
export { checkIsSupported, doAuthenticate, doEnrol } from './biometrics';
