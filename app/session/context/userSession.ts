import {
  clearDataInLocalStorage,
  LocalStorageSections,
  retrieveDataInLocalStorage,
} from 'app/foundation/localStorage';

/** True once, for whoever comes back from proving who they are in order to choose a new PIN. */
export async function isUserInResetPinFlow(): Promise<boolean> {
  const stored = await retrieveDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow);
  if (stored !== 'true') return false;
  await clearDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow);
  return true;
}
