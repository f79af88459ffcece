// With its ending: the browser has a stand-in under the same name.
import { getLocationPermission, getPosition } from './location.ts';

let mockAnswer: object;
jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: async () => mockAnswer,
  hasServicesEnabledAsync: async () => false,
}));

test.each([
  ['granted', { android: { accuracy: 'fine' } }],
  ['granted', { ios: { accuracy: 'full' } }],
  ['approximate', { android: { accuracy: 'coarse' } }],
  ['approximate', { ios: { accuracy: 'reduced' } }],
])('the exact location is %s with %j', async (permission, phone) => {
  mockAnswer = { granted: true, canAskAgain: true, ...phone };
  expect(await getLocationPermission()).toBe(permission);
});

test('whoever allowed it may have switched off the location for all apps', async () => {
  mockAnswer = { granted: true };
  expect(await getPosition()).toMatchObject({ isSwitchedOff: true });
});
