import * as LocalAuthentication from 'expo-local-authentication';
import { Platform } from 'react-native';

type Sensor = 'face' | 'fingerprint';

/** The sensor that the user has set up on this device; Android doesn't tell which one it will ask. */
export async function readSensor(): Promise<Sensor | undefined> {
  const isUsable =
    (await LocalAuthentication.hasHardwareAsync()) && (await LocalAuthentication.isEnrolledAsync());
  if (!isUsable) return undefined;

  const kinds = await LocalAuthentication.supportedAuthenticationTypesAsync();
  const isFace = kinds.includes(LocalAuthentication.AuthenticationType.FACIAL_RECOGNITION);
  return Platform.OS === 'ios' && isFace ? 'face' : 'fingerprint';
}

/** Gives the name of the failure, or nothing when the user was recognised. */
export async function promptForSensor(message: string): Promise<string | undefined> {
  const result = await LocalAuthentication.authenticateAsync({
    promptMessage: message,
    // The phone's own PIN may be known to others in the house; the app has one of its own.
    disableDeviceFallback: true,
    fallbackLabel: '',
    biometricsSecurityLevel: 'strong',
  });
  return result.success ? undefined : result.error;
}

export async function dismissSensorPrompt(): Promise<void> {
  if (Platform.OS === 'android') await LocalAuthentication.cancelAuthenticate();
}
