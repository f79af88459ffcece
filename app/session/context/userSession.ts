import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import type { AppDispatch, RootState } from 'app/foundation/state';
import { getAccessToken } from 'app/session/auth';
import { fetchCurrentUserAndSecurityInfo } from 'app/session/users';

export function isUserAuthenticated(state: RootState): boolean {
  return Boolean(getAccessToken(state));
}

/** True once, for whoever comes back from proving who they are in order to choose a new PIN. */
export async function isUserInResetPinFlow(): Promise<boolean> {
  const stored = await retrieveDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow);
  if (stored !== 'true') return false;
  await storeDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow, 'false');
  return true;
}

/** Asks the service. Rejects when it doesn't answer: that alone ends no session. */
export async function isValidUserSessionElseLogout(
  dispatch: AppDispatch,
  getState: () => RootState,
  forceRefetch = true,
): Promise<boolean> {
  if (!isUserAuthenticated(getState())) return false;
  await dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch }));
  return isUserAuthenticated(getState());
}
