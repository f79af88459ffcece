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

test.each([
  ['exact', {}],
  ['approximate', { ios: { accuracy: 'reduced' } }],
])(
  'whoever allowed their %s location may have switched it off for all apps',
  async (_what, phone) => {
    mockAnswer = { granted: true, ...phone };
    expect(await getPosition()).toMatchObject({ isSwitchedOff: true });
  },
);
