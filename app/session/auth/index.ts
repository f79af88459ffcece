export * from './actions';
export {
  checkIsSupported,
  doAuthenticate,
  doCancel,
  doGetBiometricAuthenticationType,
} from './biometrics';
export * from './state';
