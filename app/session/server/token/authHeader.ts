import {
  getAccessToken,
  getRefreshToken,
  isTokenExpired,
  isTokenExpiringSoon,
} from 'app/session/auth';
import { apiMutex, refresh } from 'app/session/identity';
import { getStore } from '../storeAccess';

/**
 * The bearer header for a call, a web view or a file transfer; the token is renewed ahead of time, and in
 * any case when it is the one that was `refused`.
 */
export async function fetchAuthHeader(
  refused?: string,
): Promise<{ Authorization: string } | undefined> {
  const { getState, dispatch } = getStore();
  const accessToken = getAccessToken(getState());
  const refreshToken = getRefreshToken(getState());
  const isRefused = refused === `Bearer ${accessToken}`;

  if (refreshToken && (isRefused || isTokenExpiringSoon(accessToken))) {
    const renewal = dispatch(refresh(refreshToken));
    if (isRefused || isTokenExpired(accessToken)) {
      await renewal;
    } else {
      // The last minutes of the old token still count, also when the sign-in service can't be reached.
      renewal.catch(() => {});
      await apiMutex.waitForUnlock();
    }
  }

  const token = getAccessToken(getState());
  return token ? { Authorization: `Bearer ${token}` } : undefined;
}
