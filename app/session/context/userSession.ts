import {
  clearDataInLocalStorage,
  LocalStorageSections,
  retrieveDataInLocalStorage,
} from 'app/foundation/localStorage';
import type { AppDispatch, RootState } from 'app/foundation/state';
import { isUserAuthenticated } from 'app/session/auth';
import { fetchCurrentUserAndSecurityInfo } from './userActions';

/** True once, for whoever comes back from proving who they are in order to choose a new PIN. */
export async function isUserInResetPinFlow(): Promise<boolean> {
  const stored = await retrieveDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow);
  if (stored !== 'true') return false;
  await clearDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow);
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
