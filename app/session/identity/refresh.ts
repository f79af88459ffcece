import { ApiError, TIMED_OUT } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import { PromiseWithTimeout } from 'app/foundation/promiseWithTimeout';
import type { AppThunk } from 'app/foundation/state';
import {
  endExpiredSession,
  getAccessToken,
  getRefreshToken,
  getUserAuthInfo,
  isSameUser,
  isTokenExpired,
} from 'app/session/auth';
import { apiMutex } from './apiMutex';
import { IdentityRefusal, ProviderFailure, refreshTokens, revokeToken } from './identityProvider';
import { storeTokens } from './storedIdentity';

/** Then whoever waits hears that it takes too long. */
const REFRESH_TIMEOUT_SECONDS = 20;
/** While the old token still counts, calls wait no longer than this for the new one. */
const PATIENCE_MS = 3000;

let running: Promise<boolean> | undefined;

/**
 * Exchanges the refresh token for new tokens, one exchange at a time: whoever asks meanwhile gets its
 * outcome. True: new tokens are in the store. False: the session is over and the sign-out has begun.
 * Rejects when the identity provider couldn't be reached; the session then stays as it was.
 */
export const refresh =
  (refreshToken: string): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    running ??= dispatch(refreshUnderLock(refreshToken)).finally(() => {
      running = undefined;
    });
    return running;
  };

const refreshUnderLock =
  (refreshToken: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const release = await apiMutex.acquire();
    const patience = setTimeout(function goOnWithOldToken() {
      if (!isTokenExpired(getAccessToken(getState()))) release();
    }, PATIENCE_MS);
    try {
      Log.leaveBreadcrumb('Attempting a token refresh');
      // An answer that comes after the time-out still counts: the old refresh token is used up by then.
      return await PromiseWithTimeout<boolean>(
        (resolve, reject) => void dispatch(exchangeOnce(refreshToken)).then(resolve, reject),
        {
          timeoutInSeconds: REFRESH_TIMEOUT_SECONDS,
          onTimeout: (_resolve, reject) =>
            reject(new ApiError({ status: -1, statusText: TIMED_OUT })),
        },
      );
    } finally {
      clearTimeout(patience);
      release();
    }
  };

/** The questions of a return to the app come one right after the other: each would ask a busy provider again. */
const REBUFF_COUNTS_MS = 1000;

const underWay = new Map<string, Promise<boolean>>();

/**
 * Whoever presses "Retry" goes on waiting for the first answer: a provider that gets the same refresh token twice may end
 * the session. When everybody comes to work, it may be slow, and would sign out the whole hospital.
 */
const exchangeOnce =
  (refreshToken: string): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    const earlier = underWay.get(refreshToken);
    if (earlier) return earlier;
    const answer = dispatch(exchangeInTurn(refreshToken));
    const forget = () => void underWay.delete(refreshToken);
    answer.then(forget, function keepRebuff(failure) {
      // A lost connection may be back at once.
      if (failure instanceof ProviderFailure) setTimeout(forget, REBUFF_COUNTS_MS);
      else forget();
    });
    underWay.set(refreshToken, answer);
    return answer;
  };

type TakeTurn = <Result>(step: () => Promise<Result>) => Promise<Result>;

let takeTurn: TakeTurn = (step) => step();

/** The tabs of a browser share one sign-in, and each may want to renew it. */
export function renewInTurn(turn: TakeTurn): void {
  takeTurn = turn;
}

const exchangeInTurn =
  (refreshToken: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { idToken } = getUserAuthInfo(getState()) ?? {};
    const isUnused = () => getRefreshToken(getState()) === refreshToken;
    /** By another tab, unless somebody has signed out or in meanwhile. */
    const isRenewed = () => {
      const now = getUserAuthInfo(getState());
      return !isUnused() && Boolean(now?.refreshToken) && isSameUser(idToken, now?.idToken);
    };

    try {
      return await takeTurn(async () =>
        isUnused() ? dispatch(exchange(refreshToken)) : isRenewed(),
      );
    } catch (error) {
      if (!(error instanceof IdentityRefusal)) throw error;
      // A tab that takes no turns, as in old browsers, may have used it up a moment ago: then its tokens count.
      await takeTurn(async () => {});
      if (isUnused()) await dispatch(endExpiredSession());
      return isRenewed();
    }
  };

/** False: the session has ended meanwhile. */
const exchange =
  (refreshToken: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const tokens = await refreshTokens(refreshToken);

    if (getRefreshToken(getState()) !== refreshToken) {
      // The user signed out while this was on its way: the new tokens belong to nobody.
      if (tokens.refreshToken) await revokeToken(tokens.refreshToken).catch(() => {});
      return false;
    }

    const idToken = tokens.idToken ?? getUserAuthInfo(getState())?.idToken;
    dispatch({
      type: 'REFRESH_TOKENS',
      payload: { ...tokens, idToken, refreshToken: tokens.refreshToken ?? refreshToken },
    });
    if (!tokens.refreshToken) {
      throw new IdentityRefusal('Refresh token was not returned from OIDC refresh');
    }
    await storeTokens(idToken);
    return true;
  };
