// With its ending: the browser has a stand-in under the same name.
import { getLocationPermission } from './location.ts';

let mockAnswer: object;
jest.mock('expo-location', () => ({ getForegroundPermissionsAsync: async () => mockAnswer }));

test.each([
  ['granted', { android: { accuracy: 'fine' } }],
  ['granted', { ios: { accuracy: 'full' } }],
  ['denied', { android: { accuracy: 'coarse' } }],
  ['denied', { ios: { accuracy: 'reduced' } }],
])('the exact location is %s with %j', async (permission, phone) => {
  mockAnswer = { granted: true, canAskAgain: true, ...phone };
  expect(await getLocationPermission()).toBe(permission);
});
