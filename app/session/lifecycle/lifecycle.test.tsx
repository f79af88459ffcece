import { screen, waitFor } from '@testing-library/react';
import {
  forgetPhone,
  LOCKED,
  leaveApp,
  press,
  returnToApp,
  routeOf,
  startApp,
  typePin,
} from './testPhone';

afterEach(forgetPhone);

test('a PIN stands between the app and whoever picks up the phone', async () => {
  const { store } = await startApp({ security: LOCKED });

  await screen.findByText('Enter PIN');
  await typePin('1234');
  await screen.findByText('Select a Company');
  await press('North Hospital');
  await waitFor(() => expect(routeOf(store)).toBe('HomeHome'));

  await leaveApp();
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await returnToApp();
  await screen.findByText('Enter PIN');
});
