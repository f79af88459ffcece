export * from './actions';
export {
  checkIsSupported,
  doAuthenticate,
  doCancel,
  doEnrol,
  doGetBiometricAuthenticationType,
} from './biometrics';
export * from './state';
export { useSheetOpen } from './useSheetOpen';
