import { Platform } from 'react-native';
// With its ending: the browser has a stand-in under the same name.
import { enrolSensor, forgetSensor, promptForSensor, readSensor } from './biometrics.ts';

const mockKeyStore = new Map<string, string>();

jest.mock('expo-local-authentication', () => ({
  AuthenticationType: {},
  authenticateAsync: async () => ({ success: true }),
  // Android also counts the faces that its key store takes no proof of.
  hasHardwareAsync: async () => true,
  isEnrolledAsync: async () => true,
  supportedAuthenticationTypesAsync: async () => [],
}));
const mockIsStrong = jest.fn();
jest.mock('expo-secure-store', () => ({
  canUseBiometricAuthentication: () => mockIsStrong(),
  getItemAsync: async (name: string) => mockKeyStore.get(name) ?? null,
  deleteItemAsync: async (name: string) => void mockKeyStore.delete(name),
  setItemAsync: async (name: string, text: string, options: { requireAuthentication: boolean }) => {
    if (options.requireAuthentication) mockKeyStore.set(name, text);
  },
}));

test('a finger that was added later opens nothing, though the phone knows it', async () => {
  await enrolSensor('');
  expect(await promptForSensor('')).toBeUndefined();

  // What the phone does when somebody adds a finger.
  mockKeyStore.clear();
  expect(await promptForSensor('')).toBe('changed');
});

test('nor does one of whoever had the phone before', async () => {
  await enrolSensor('');
  await forgetSensor();
  expect(await promptForSensor('')).toBe('changed');
});

test.each([
  [true, 'fingerprint'],
  [false, undefined],
])('Android offers only a sensor that can open the app: %s', async (isStrong, sensor) => {
  jest.replaceProperty(Platform, 'OS', 'android');
  mockIsStrong.mockReturnValue(isStrong);
  expect(await readSensor()).toBe(sensor);
  jest.restoreAllMocks();
});
