import { randomUUID } from 'expo-crypto';
import * as LocalAuthentication from 'expo-local-authentication';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

type Sensor = 'face' | 'fingerprint';

/** The phone spoils this value as soon as a finger or a face is added: only those it knew then open it. */
const KEPT_VALUE = 'dozara.sensor';

const guardedBySensor = (message: string): SecureStore.SecureStoreOptions => ({
  keychainService: KEPT_VALUE,
  keychainAccessible: SecureStore.WHEN_PASSCODE_SET_THIS_DEVICE_ONLY,
  requireAuthentication: true,
  authenticationPrompt: message,
});

/** The sensor that the user has set up on this device; Android doesn't tell which one it will ask. */
export async function readSensor(): Promise<Sensor | undefined> {
  if (!(await isUsable())) return undefined;

  const kinds = await LocalAuthentication.supportedAuthenticationTypesAsync();
  const isFace = kinds.includes(LocalAuthentication.AuthenticationType.FACIAL_RECOGNITION);
  return Platform.OS === 'ios' && isFace ? 'face' : 'fingerprint';
}

/** Some Android phones know faces that a photo can stand for: their key store takes none of them. */
async function isUsable(): Promise<boolean> {
  if (Platform.OS === 'android') return SecureStore.canUseBiometricAuthentication();
  return (
    (await LocalAuthentication.hasHardwareAsync()) && (await LocalAuthentication.isEnrolledAsync())
  );
}

/**
 * There is one, but its owner once said that the app may not use it; only the phone's settings can change
 * that. iOS alone asks them.
 */
export async function isSensorForbidden(): Promise<boolean> {
  if (Platform.OS !== 'ios' || (await LocalAuthentication.hasHardwareAsync())) return false;
  return (await LocalAuthentication.supportedAuthenticationTypesAsync()).length > 0;
}

/**
 * Gives the name of the failure, or nothing when the user was recognised. "changed": none of the fingers
 * and faces that the phone knows now counts before `enrolSensor`. May reject.
 */
export async function promptForSensor(message: string): Promise<string | undefined> {
  const value = await SecureStore.getItemAsync(KEPT_VALUE, guardedBySensor(message));
  return value === null ? 'changed' : undefined;
}

/** As above, for somebody who has proved in another way who they are. */
export async function enrolSensor(message: string): Promise<string | undefined> {
  const options = guardedBySensor(message);
  await SecureStore.deleteItemAsync(KEPT_VALUE, options);
  // Android asks for the sensor whenever the value is written, iOS only when it is read.
  if (Platform.OS === 'ios') {
    const result = await LocalAuthentication.authenticateAsync({
      promptMessage: message,
      // The phone's own PIN may be known to others in the house; the app has one of its own.
      disableDeviceFallback: true,
      fallbackLabel: '',
    });
    if (!result.success) return result.error;
  }
  await SecureStore.setItemAsync(KEPT_VALUE, randomUUID(), options);
  return undefined;
}

/** No finger or face counts before the next `enrolSensor`. On iOS it would outlive even the app. */
export const forgetSensor = (): Promise<void> =>
  SecureStore.deleteItemAsync(KEPT_VALUE, { keychainService: KEPT_VALUE });

export async function dismissSensorPrompt(): Promise<void> {
  if (Platform.OS === 'android') await LocalAuthentication.cancelAuthenticate();
}
