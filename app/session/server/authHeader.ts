import {
  getAccessToken,
  getRefreshToken,
  isTokenExpired,
  isTokenExpiringSoon,
} from 'app/session/auth/state';
import { refresh } from 'app/session/identity';
import { getStore } from './storeAccess';

/** The bearer header for a call, a web view or a file transfer; the token is renewed ahead of time. */
export async function fetchAuthHeader(): Promise<{ Authorization: string } | undefined> {
  const { getState, dispatch } = getStore();
  const accessToken = getAccessToken(getState());
  const refreshToken = getRefreshToken(getState());

  if (refreshToken && isTokenExpiringSoon(accessToken)) {
    try {
      await dispatch(refresh(refreshToken));
    } catch (failure) {
      // The sign-in service can't be reached, but the last minutes of the old token still count.
      if (isTokenExpired(accessToken)) throw failure;
    }
  }

  const token = getAccessToken(getState());
  return token ? { Authorization: `Bearer ${token}` } : undefined;
}
