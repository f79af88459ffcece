import { ApiError } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import { readAppIdentity } from 'app/platform/device';
import { getAccessToken, getUserAuthInfo, isSameUser } from 'app/session/auth/state';
import { fetchAuthHeader } from './authHeader';
import { legacyEndpointsWithoutCompanyKeyHeader } from './companyHeaderExemptions';
import {
  addressOf,
  buildCompanyHeader,
  buildMdmHeader,
  buildOverrideCompanyHeader,
  type Headers,
  isOwnService,
} from './headers';
import { type QueryParams, toQueryString } from './queryString';
import { acceptableStatuses, handleFetchResponse, type ResolveCondition } from './responses';
import { getStore } from './storeAccess';
import { nameOf, type Target, transfer } from './transfer';

interface CallOptions {
  /** Refuses an answer whose status would pass. Unless given, a write refuses a 404. */
  resolveCondition?: ResolveCondition;
  /** Takes every answer for a success. */
  suppressErrors?: boolean;
  suppressConsoleLogs?: boolean;
  /** Whether the answer may hold patient data. */
  phiEnabled?: boolean;
  overrideCompanyKey?: string | null;
  headers?: Headers;
  signal?: AbortSignal;
}

interface FetchOptions extends CallOptions {
  method?: string;
  body?: string | FormData;
  /** The path by which the rules for headers know the call, when `path` carries a query. */
  endpoint?: string;
}

const isFound: ResolveCondition = ({ status }) => status !== 404;

async function _fetch(path: string, options: FetchOptions = {}): Promise<Response> {
  const { method = 'GET', body, endpoint = path, signal, suppressErrors } = options;
  const { resolveCondition = method === 'GET' ? undefined : isFound } = options;
  const target = { method, address: addressOf(path) };
  const headers = await makeHeaders(target.address, endpoint, options);

  Log.info(nameOf(target), { logTag: 'API', suppressConsoleLogs: options.suppressConsoleLogs });
  const sentBy = getUserAuthInfo(getStore().getState());
  const response = await transfer(
    target,
    fetch(target.address, { method, headers, body: method === 'GET' ? undefined : body, signal }),
  );
  refuseOutdated(response, headers, sentBy?.idToken, target);
  return handleFetchResponse(response, { suppressErrors, resolveCondition });
}

/**
 * What one person asked for must never reach the store of the next. And a refusal of a token that was
 * replaced since says nothing about the present session: handed on as a 401, it would sign out whoever
 * has signed in meanwhile.
 */
function refuseOutdated(
  response: Response,
  headers: Headers,
  idToken: string | null | undefined,
  { address }: Target,
): void {
  const state = getStore().getState();
  const token = getAccessToken(state);
  const isTokenOutdated = headers.Authorization !== (token ? `Bearer ${token}` : undefined);
  const isForAnother =
    headers.Authorization && !isSameUser(idToken, getUserAuthInfo(state)?.idToken);
  if (isForAnother || (response.status === 401 && isTokenOutdated)) {
    throw new ApiError({ status: -1, statusText: 'The session has changed' }, address);
  }
}

async function makeHeaders(
  address: string,
  endpoint: string,
  { headers, overrideCompanyKey }: FetchOptions,
): Promise<Headers> {
  const { version, platform } = readAppIdentity();
  const isOwn = isOwnService(address);
  const authorization =
    isOwn && !endpoint.startsWith('features') ? await fetchAuthHeader() : undefined;
  const state = getStore().getState();
  const isCompanyScoped = !legacyEndpointsWithoutCompanyKeyHeader.includes(endpoint);

  return {
    'X-Requested-With': 'XMLHttpRequest',
    ...(isOwn && isCompanyScoped && buildCompanyHeader(state)),
    ...(isOwn && (await buildMdmHeader(state))),
    ...(isOwn && buildOverrideCompanyHeader(overrideCompanyKey)),
    ...headers,
    MobileBuildNumber: version.split('.')[2] ?? '0',
    MobileApplicationVersion: version,
    MobileOS: platform,
    ...authorization,
  };
}

async function _fetchJson<Answer>(path: string, options: FetchOptions): Promise<Answer | null> {
  const { method = 'GET', phiEnabled = false, suppressConsoleLogs } = options;
  const response = await _fetch(path, {
    ...options,
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      phiEnabled: String(phiEnabled),
      ...options.headers,
    },
  });
  const target = { method, address: addressOf(path) };
  const text = await transfer(target, response.text());
  const outcome = `${nameOf(target)} response: ${response.status}`;
  const logOptions = { logTag: 'API', suppressConsoleLogs };

  // A missing record has no content, whatever the service says about it.
  const answer = response.status === 404 ? undefined : parseJson<Answer>(text);
  if (answer !== undefined) {
    Log.info(outcome, logOptions);
    return answer;
  }
  if (acceptableStatuses.includes(response.status)) {
    Log.info(`${outcome}, no response body`, logOptions);
  } else {
    Log.warn(new Error(`${outcome}, JSON parsing error`), logOptions);
  }
  return null;
}

function parseJson<Answer>(text: string): Answer | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

function _getJson<Answer = unknown>(
  path: string,
  params?: QueryParams | null,
  options?: CallOptions,
): Promise<Answer | null> {
  const pathWithQuery = params ? `${path}?${toQueryString(params)}` : path;
  return _fetchJson<Answer>(pathWithQuery, { ...options, endpoint: path });
}

function _postJson<Answer = unknown>(
  path: string,
  body: unknown = {},
  options?: CallOptions,
): Promise<Answer | null> {
  return _fetchJson<Answer>(path, { ...options, method: 'POST', body: JSON.stringify(body) });
}

function _delete<Answer = unknown>(
  path: string,
  body: unknown = {},
  options?: CallOptions,
): Promise<Answer | null> {
  return _fetchJson<Answer>(path, { ...options, method: 'DELETE', body: JSON.stringify(body) });
}

/** The older of the two ways to call the service: a thunk puts one of these promises into an action. */
export const Api = { _fetch, _fetchJson, _getJson, _postJson, _delete };
