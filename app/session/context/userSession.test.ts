import { LocalStorageSections, storeDataInLocalStorage } from 'app/foundation/localStorage';
import { isUserInResetPinFlow } from './userSession';

test('the way back from a PIN reset is recognised once', async () => {
  expect(await isUserInResetPinFlow()).toBe(false);
  await storeDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow, 'true');
  expect(await isUserInResetPinFlow()).toBe(true);
  expect(await isUserInResetPinFlow()).toBe(false);
});
