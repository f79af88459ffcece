import { ApiError, bugsnagShouldIgnoreEndpoint } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import { readAppIdentity } from 'app/platform/device';
import { getAccessToken } from 'app/session/auth';
import { fetchAuthHeader } from './authHeader';
import { legacyEndpointsWithoutCompanyKeyHeader } from './companyHeaderExemptions';
import { TIMED_OUT } from './errorWords';
import {
  addressOf,
  buildCompanyHeader,
  buildMdmHeader,
  buildOverrideCompanyHeader,
  type Headers,
  isOwnService,
} from './headers';
import { PromiseWithTimeout } from './promiseWithTimeout';
import { type QueryParams, toQueryString } from './queryString';
import { acceptableStatuses, handleFetchResponse, type ResolveCondition } from './responses';
import { getStore } from './storeAccess';

export const REQUEST_TIMEOUT_SECONDS = 60;

export interface CallOptions {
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
  const address = addressOf(path);
  const headers = await makeHeaders(address, endpoint, options);
  const call = `${method} ${withoutQuery(address)}`;

  Log.info(call, { logTag: 'API', suppressConsoleLogs: options.suppressConsoleLogs });
  return PromiseWithTimeout<Response>(
    (resolve, reject) => {
      fetch(address, { method, headers, body: method === 'GET' ? undefined : body, signal })
        .catch((failure) => handleApiError(failure, method, address))
        .then((response) => refuseOutdated(response, headers, address))
        .then((response) => handleFetchResponse(response, { suppressErrors, resolveCondition }))
        .then(resolve, reject);
    },
    timeOut(call, address),
  );
}

/**
 * A refusal of a token that was replaced since says nothing about the present session. Handed on as a
 * 401, it would sign out whoever has signed in meanwhile.
 */
function refuseOutdated(response: Response, headers: Headers, address: string): Response {
  const token = getAccessToken(getStore().getState());
  const isOutdated = headers.Authorization !== (token ? `Bearer ${token}` : undefined);
  if (response.status !== 401 || !isOutdated) return response;
  throw new ApiError({ status: -1, statusText: 'The session has changed' }, address);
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
  const call = `${method} ${withoutQuery(addressOf(path))}`;
  const text = await readBody(response, call, addressOf(path), method);
  const outcome = `${call} response: ${response.status}`;

  // A missing record has no content, whatever the service says about it.
  if (response.status === 404) {
    Log.info(`${outcome}, no response body`, { logTag: 'API', suppressConsoleLogs });
    return null;
  }
  try {
    const answer = JSON.parse(text);
    Log.info(outcome, { logTag: 'API', suppressConsoleLogs });
    return answer;
  } catch {
    if (acceptableStatuses.includes(response.status)) {
      Log.info(`${outcome}, no response body`, { logTag: 'API', suppressConsoleLogs });
    } else {
      Log.warn(new Error(`${outcome}, JSON parsing error`), { logTag: 'API', suppressConsoleLogs });
    }
    return null;
  }
}

/** A connection can break, or stop for good, in the middle of an answer. */
function readBody(
  response: Response,
  call: string,
  address: string,
  method: string,
): Promise<string> {
  return PromiseWithTimeout<string>(
    (resolve, reject) => {
      response
        .text()
        .catch((failure) => handleApiError(failure, method, address))
        .then(resolve, reject);
    },
    timeOut(call, address),
  );
}

function timeOut(call: string, address: string) {
  return {
    timeoutInSeconds: REQUEST_TIMEOUT_SECONDS,
    onTimeout(_resolve: unknown, reject: (reason: ApiError) => void) {
      const error = new ApiError({ status: -1, statusText: TIMED_OUT }, address);
      if (!bugsnagShouldIgnoreEndpoint(error.urlPath)) {
        const message = `API fetch timed out after ${REQUEST_TIMEOUT_SECONDS} seconds: ${call}`;
        Log.warn(new Error(message), { logTag: 'API', groupingHash: error.groupingHash });
      }
      reject(error);
    },
  };
}

function handleApiError(failure: unknown, method: string, address: string): never {
  const { name, message } = (failure ?? {}) as Partial<Error>;
  const error = new ApiError(
    { status: -1, statusText: message || 'Network Unreachable' },
    address,
    method,
  );
  Log.warn(error, { logTag: 'API' }, name);
  throw error;
}

function withoutQuery(address: string): string {
  return address.split('?', 1)[0] as string;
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
