// With its ending: the browser has a stand-in under the same name.
import { enrolSensor, forgetSensor, promptForSensor } from './biometrics.ts';

const mockKeyStore = new Map<string, string>();

jest.mock('expo-local-authentication', () => ({
  authenticateAsync: async () => ({ success: true }),
}));
jest.mock('expo-secure-store', () => ({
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
