import { act } from '@testing-library/react';
import { LocationPermission } from 'app/platform/location';
import {
  forgetPhone,
  LOCKED,
  leaveApp,
  openMainScreen,
  returnToApp,
  routeOf,
} from 'app/session/testPhone';
import { findWhereabouts } from './whereabouts';

const mockAnswer = Promise.withResolvers<LocationPermission>();
jest.mock('app/platform/location', () => ({
  ...jest.requireActual('app/platform/location'),
  requestLocationPermission: () => mockAnswer.promise,
}));

afterEach(forgetPhone);

test('whoever answers the phone’s question for the location isn’t asked for their PIN', async () => {
  const { store } = await openMainScreen({ security: LOCKED });
  const finding = findWhereabouts(true);
  await leaveApp();
  mockAnswer.resolve(LocationPermission.Denied);
  await returnToApp();
  await act(() => finding);
  expect(routeOf(store)).toBe('HomeHome');
});
