// With their endings: the browser has stand-ins under the same names.

import { requestStoreReview } from '../device/storeReview.ts';
import { pickDocument } from '../files/filePicker.ts';
import { requestLocationPermission } from '../location/location.ts';
import { requestPushPermission } from '../push/pushNotifications.ts';
import { isPhoneAsking } from './phoneWindows';

let mockAnswer = Promise.withResolvers<object>();
const mockAsk = () => mockAnswer.promise;

jest.mock('expo-document-picker', () => ({ getDocumentAsync: () => mockAsk() }));
jest.mock('expo-image-picker', () => ({}));
jest.mock('expo-location', () => ({
  Accuracy: {},
  requestForegroundPermissionsAsync: () => mockAsk(),
}));
jest.mock('expo-store-review', () => ({ requestReview: () => mockAsk() }));
jest.mock('expo-notifications', () => ({
  setNotificationHandler: () => {},
  setNotificationChannelAsync: async () => null,
  requestPermissionsAsync: () => mockAsk(),
  AndroidImportance: {},
  IosAuthorizationStatus: {},
}));

test.each<[string, () => Promise<unknown>]>([
  ['the picker of files', () => pickDocument([])],
  ['the question for the location', requestLocationPermission],
  ['the question for notifications', requestPushPermission],
  ['the store’s card for a rating', requestStoreReview],
])('%s counts as the phone’s own until it is answered', async (_, ask) => {
  mockAnswer = Promise.withResolvers();
  const asking = ask();
  await Promise.resolve();
  await Promise.resolve();
  expect(isPhoneAsking()).toBe(true);
  mockAnswer.resolve({ granted: true });
  await asking;
  expect(isPhoneAsking()).toBe(false);
});
