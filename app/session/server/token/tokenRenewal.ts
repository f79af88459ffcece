import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { clearAccessToken, endExpiredSession, getUserAuthInfo, isSameUser } from 'app/session/auth';
import { apiMutex, refresh } from 'app/session/identity';

let callsUnderWay = 0;

/** Whether anybody waits for an answer: what can wait should then stay out of the way. */
export const isCallUnderWay = () => callsUnderWay > 0;

/**
 * Sends a call, and once more with a new token when the service no longer takes the old one. Calls that
 * meet an old token together share one renewal. Rejects when the sign-in service can't be reached.
 */
export const sendWithValidToken =
  <Answer>(
    send: () => Promise<Answer>,
    isTokenRefused: (answer: Answer) => boolean,
  ): AppThunk<Promise<Answer>> =>
  async (dispatch) => {
    callsUnderWay++;
    try {
      return await dispatch(sendAndRenew(send, isTokenRefused));
    } finally {
      callsUnderWay--;
    }
  };

const sendAndRenew =
  <Answer>(
    send: () => Promise<Answer>,
    isTokenRefused: (answer: Answer) => boolean,
  ): AppThunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    const sentBy = getUserAuthInfo(getState());
    const first = await send();
    if (!isTokenRefused(first)) return first;

    const signedIn = getUserAuthInfo(getState());
    // What one person asked for must never go out in the name of the next.
    if (!isSameUser(sentBy?.idToken, signedIn?.idToken)) return first;
    if (signedIn?.accessToken !== sentBy?.accessToken) return send();

    const refreshToken = signedIn?.refreshToken;
    if (!refreshToken) {
      Log.warn('No refresh token', { logTag: 'API' });
      dispatch(endExpiredSession());
      return first;
    }

    const isRenewedByAnother = apiMutex.isLocked();
    const isRenewed = await dispatch(refresh(refreshToken));
    if (!isRenewed) return first;

    const second = await send();
    if (isTokenRefused(second) && !isRenewedByAnother) {
      Log.warn('A new token was refused', { logTag: 'API' });
      dispatch(endExpiredSession());
      dispatch(clearAccessToken());
    }
    return second;
  };
