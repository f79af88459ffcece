import {
  type BaseQueryFn,
  type FetchArgs,
  type FetchBaseQueryError,
  type FetchBaseQueryMeta,
  fetchBaseQuery,
} from '@reduxjs/toolkit/query';
import { endpointsToIgnoreForStatus } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import { PromiseWithTimeout } from 'app/foundation/promiseWithTimeout';
import type { AppDispatch, RootState } from 'app/foundation/state';
import { readAppIdentity } from 'app/platform/device';
import {
  clearAccessToken,
  getAccessToken,
  getUserAuthInfo,
  isSameUser,
  navigateToLogout,
} from 'app/session/auth/state';
import { apiMutex, refresh } from 'app/session/identity';
import { newApi } from './companyHeaderExemptions';
import { getHttpStatus, TIMED_OUT } from './errorWords';
import { addressOf, buildCompanyHeader, buildMdmHeader, getApiUrl, isOwnService } from './headers';
import { toQueryString } from './queryString';

export const ApiTags = { Company: 'Company' } as const;

const QUERY_TIMEOUT_SECONDS = 60;

type DozaraBaseQuery = BaseQueryFn<
  string | FetchArgs,
  unknown,
  FetchBaseQueryError,
  object,
  FetchBaseQueryMeta
>;

type QueryResult = Awaited<ReturnType<DozaraBaseQuery>>;

/**
 * Sends a query, and once more with a new token when the service no longer takes the old one.
 * Queries that meet an old token together share one renewal.
 */
export const baseQueryWithEnhancements: DozaraBaseQuery = async (request, api, extraOptions) => {
  await apiMutex.waitForUnlock();

  const getState = api.getState as () => RootState;
  const dispatch = api.dispatch as AppDispatch;
  const send = () => sendWithinTimeout(request, api, extraOptions ?? {});

  const sentBy = getUserAuthInfo(getState());
  const first = await send();
  if (!isUnauthorized(first) || endpointsToIgnoreForStatus(401).includes(urlOf(request))) {
    return first;
  }

  const signedIn = getUserAuthInfo(getState());
  // What one person asked for must never go out in the name of the next.
  if (!isSameUser(sentBy?.idToken, signedIn?.idToken)) return first;
  if (signedIn?.accessToken !== sentBy?.accessToken) return send();

  const refreshToken = signedIn?.refreshToken;
  if (!refreshToken) {
    Log.warn('No refresh token', { logTag: 'API' });
    dispatch(navigateToLogout());
    return first;
  }

  const isRenewedByAnother = apiMutex.isLocked();
  try {
    const isRenewed = await dispatch(refresh(refreshToken));
    if (!isRenewed) return first;
  } catch {
    return { error: { status: 'FETCH_ERROR', error: 'Network Unreachable' }, meta: first.meta };
  }

  const second = await send();
  if (isUnauthorized(second) && !isRenewedByAnother) {
    Log.warn('Unauthorized baseQuery response error', { logTag: 'API' });
    dispatch(navigateToLogout());
    dispatch(clearAccessToken());
  }
  return second;
};

const sendQuery = fetchBaseQuery({
  baseUrl: getApiUrl(),
  paramsSerializer: toQueryString,
  prepareHeaders: async (headers, { getState, endpoint, arg }) => {
    const state = getState() as RootState;
    const { version, platform } = readAppIdentity();
    const accessToken = getAccessToken(state);

    headers.set('MobileApplicationVersion', version);
    headers.set('MobileOS', platform);
    if (!isOwnService(addressOf(urlOf(arg)))) return headers;

    const isCompanyScoped = !newApi.some(
      ({ label, sendWithoutCompanyHeader }) => label === endpoint && sendWithoutCompanyHeader,
    );
    const secrets = {
      ...(accessToken && { authorization: `Bearer ${accessToken}` }),
      ...(isCompanyScoped && buildCompanyHeader(state)),
      ...(await buildMdmHeader(state)),
    };
    for (const [name, value] of Object.entries<string>(secrets)) headers.set(name, value);
    return headers;
  },
});

function sendWithinTimeout(
  ...[request, api, extraOptions]: Parameters<DozaraBaseQuery>
): Promise<QueryResult> {
  return PromiseWithTimeout<QueryResult>(
    (resolve, reject) => {
      Promise.resolve(sendQuery(request, api, extraOptions)).then(resolve, reject);
    },
    {
      timeoutInSeconds: QUERY_TIMEOUT_SECONDS,
      onTimeout: (resolve) => resolve({ error: { status: 'TIMEOUT_ERROR', error: TIMED_OUT } }),
    },
  );
}

function isUnauthorized({ error }: QueryResult): boolean {
  return getHttpStatus(error) === 401;
}

function urlOf(request: string | FetchArgs): string {
  return typeof request === 'string' ? request : request.url;
}
