/*
 * Sends calls to the service and turns its answers into JSON values or failures. The short methods
 * settle the method, query and body and pass them to `_fetchJson`, which sends a change directly
 * and a question through `askQuestion`. Both then reach `_fetch`, which builds the headers, renews
 * the token after a 401 and withholds the answer if another person has signed in meanwhile;
 * `readAnswer` reads the body last. Whether a call is a change decides much on the way: its act,
 * its treatment of a 404, and whether gaps in the answer are kept.
 */
import type { ExpectedAnswer, KeptGaps } from 'app/foundation/endpointOptions';
import { endpointsToIgnoreForStatus } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import { readAppIdentity } from 'app/platform/device/device';
import { getAccessToken, getUserAuthInfo, isSameUser } from 'app/session/auth';
import { send as sendQuestion } from './ahead/sendQuestion';
import { isAsExpected, withItsLists } from './answers/expectedAnswer';
import { parseAnswer } from './answers/parseAnswer';
import {
  acceptableStatuses,
  handleFetchResponse,
  type ResolveCondition,
} from './answers/responses';
import { askQuestion } from './askQuestion';
import { type Act, getActUnderWay, getOwnAct, isOver } from './changes/act';
import { legacyEndpointsWithoutCompanyKeyHeader } from './companyHeaderExemptions';
import {
  addressOf,
  buildCompanyHeader,
  buildJsonHeaders,
  buildMdmHeader,
  buildOlderHeaders,
  buildOverrideCompanyHeader,
  type Headers,
  isOwnService,
} from './headers';
import { type QueryParams, toQueryString } from './queryString';
import { getStore } from './storeAccess';
import { fetchAuthHeader } from './token/authHeader';
import { sendWithValidToken } from './token/tokenRenewal';
import {
  endingWith,
  failureOf,
  isUnheard,
  nameOf,
  type Target,
  tooLate,
  transfer,
} from './transfer';

interface CallOptions {
  /** Refuses an answer whose status would pass. Unless given, a write refuses a 404. */
  resolveCondition?: ResolveCondition;
  /** Takes every answer for a success. */
  suppressErrors?: boolean;
  suppressConsoleLogs?: boolean;
  /** Whether the answer may hold patient data. */
  phiEnabled?: boolean;
  /**
   * Sent beside the header for the selected company, not in place of it.
   */
  overrideCompanyKey?: string | null;
  /** Anything else is a failure, whatever its status says. */
  expects?: ExpectedAnswer;
  /** Those of a question, unless given. */
  keepsGaps?: KeptGaps;
  /** Of a change that may be sent twice without harm, or of a question that has to be posted. */
  isRepeatable?: boolean;
  headers?: Headers;
  /**
   * Once aborted, the call rejects with status -1 and `isUnwanted`, which tells it apart from a
   * real failure.
   */
  signal?: AbortSignal;
}

interface FetchOptions extends CallOptions {
  method?: string;
  body?: string | FormData;
  /** The path by which the rules for headers know the call, when `path` carries a query. */
  endpoint?: string;
  /**
   * Handed down by `_fetchJson`, so that headers, sender and lateness are all judged by the same
   * act.
   */
  act?: Act;
}

/**
 * The default for every method but GET, also for a POST that is marked as repeatable.
 */
const isFound: ResolveCondition = ({ status }) => status !== 404;

async function _fetch(path: string, options: FetchOptions = {}): Promise<Response> {
  const { method = 'GET', body, endpoint = path, signal, suppressErrors } = options;
  const { resolveCondition = method === 'GET' ? undefined : isFound } = options;
  const target = targetOf(path, options);
  const act = options.act ?? actOf(target);
  const { dispatch, getState } = getStore();
  const readIdToken = () => getUserAuthInfo(getState())?.idToken;
  // Noted before the first wait. Read any later, a person who signed in during the wait for a
  // token would pass for the one who asked.
  const sentBy = act ? act.idToken : readIdToken();
  // Waits for a new token, if the old one has ended.
  const headers = await makeHeaders(target.address, endpoint, { ...options, act });
  // False for other services and for the feature switches. Those calls belong to nobody, so they
  // are neither renewed nor withheld.
  const isSigned = headers.Authorization !== undefined;

  function keepFromTheNextPerson() {
    if (isSigned && !isSameUser(sentBy, readIdToken())) {
      throw failureOf(target, { status: -1, isUnwanted: true });
    }
  }
  // The wait for the token may have been long: stops here before anything is sent for somebody who
  // has left.
  keepFromTheNextPerson();

  // May run again after a 401. It therefore checks anew whether the act is over, and takes the
  // token from the store, as `headers` still holds the one from before the renewal.
  async function send(): Promise<Response> {
    if (act && target.isChange && isOver(act)) throw tooLate(target);
    const token = getAccessToken(getState());
    if (isSigned && token) headers.Authorization = `Bearer ${token}`;
    // Logs the name and not the address, whose query may hold what somebody searched for.
    Log.info(nameOf(target), { logTag: 'API', suppressConsoleLogs: options.suppressConsoleLogs });
    // The caller's signal can be listened to but not aborted from here, so the request gets one of
    // its own, which `transfer` can end when time runs out.
    const call = endingWith(signal);
    const init = { method, headers, body: method === 'GET' ? undefined : body };
    const answer = sendQuestion(target.address, { ...init, signal: call.signal });
    return transfer(target, answer, signal, () => call.abort());
  }

  // Without the exceptions, a 401 that has its own meaning for an endpoint would be taken for an
  // ended token.
  const isRenewable = isSigned && !endpointsToIgnoreForStatus(401).includes(endpoint);
  // The check in `finally` runs after success and failure alike, and what it throws replaces
  // either.
  const response = await dispatch(
    sendWithValidToken(send, ({ status }) => isRenewable && status === 401),
  ).finally(keepFromTheNextPerson);
  if (target.isChange && !suppressErrors && isUnheard(response)) throw failureOf(target, response);
  return handleFetchResponse(response, { suppressErrors, resolveCondition });
}

/** Of a question only if it belongs to one: else it's asked in the company that is open by then. */
const actOf = ({ isChange }: Target) => (isChange ? getOwnAct() : getActUnderWay());

/**
 * A GET is never a change. A POST is one unless `isRepeatable` says otherwise, so a forgotten flag
 * errs towards the stricter treatment.
 */
function targetOf(path: string, { method = 'GET', isRepeatable = false }: FetchOptions): Target {
  return { method, address: addressOf(path), isChange: method !== 'GET' && !isRepeatable };
}

async function makeHeaders(
  address: string,
  endpoint: string,
  { headers, overrideCompanyKey, act }: FetchOptions,
): Promise<Headers> {
  const { version, platform } = readAppIdentity();
  const isOwn = isOwnService(address);
  const authorization =
    isOwn && !endpoint.startsWith('features') ? await fetchAuthHeader() : undefined;
  // Read after the wait for the token, so that it's the state of now. An act brings its own
  // company and goes before it.
  const state = getStore().getState();
  const isCompanyScoped = !legacyEndpointsWithoutCompanyKeyHeader.includes(endpoint);

  // The order matters, as later entries win: a caller's headers replace the defaults and the
  // company, but never the version, the platform or the token.
  return {
    ...buildOlderHeaders(),
    ...(isOwn && isCompanyScoped && buildCompanyHeader(act ?? state)),
    ...(isOwn && (await buildMdmHeader(state))),
    ...(isOwn && buildOverrideCompanyHeader(overrideCompanyKey)),
    ...headers,
    MobileApplicationVersion: version,
    MobileOS: platform,
    ...authorization,
  };
}

async function _fetchJson<Answer>(path: string, options: FetchOptions): Promise<Answer | null> {
  const target = targetOf(path, options);
  const act = actOf(target);

  async function ask() {
    const response = await _fetch(path, {
      ...options,
      act,
      headers: { ...buildJsonHeaders(options.phiEnabled), ...options.headers },
    });
    return readAnswer<Answer>(response, target, options);
  }
  // Only questions go through `askQuestion`; a change is sent straight from here.
  return target.isChange ? ask() : askQuestion(ask);
}

async function readAnswer<Answer>(
  response: Response,
  target: Target,
  {
    expects,
    keepsGaps = !target.isChange,
    suppressErrors = false,
    suppressConsoleLogs,
    signal,
  }: CallOptions,
): Promise<Answer | null> {
  const { status } = response;
  // Reading the body can break or stall as well, so it goes through `transfer` and fails in the
  // same way as the call.
  const text = await transfer(target, response.text(), signal);
  const outcome = `${nameOf(target)} response: ${status}`;
  const logOptions = { logTag: 'API', suppressConsoleLogs };

  // A missing record has no content, whatever the service says about it.
  const isNothing = status === 404 || (text === '' && target.method === 'GET');
  // Text that isn't JSON gives undefined, and no content gives null. A 404 never gets as far as
  // parsing, so a web page saying "Not found" is still an empty answer to a GET.
  const answer = isNothing || text === '' ? null : parseJson<Answer>(text, keepsGaps);
  if (!isNothing && !suppressErrors && (isWebPage(text) || !isAsExpected(answer, expects))) {
    Log.warn(`${outcome}, not what was asked for`, logOptions);
    throw failureOf(target, { status, statusText: 'Unexpected answer' });
  }
  // Compares with null and undefined only, since `false`, `0` and an empty string are answers too.
  if (answer !== null && answer !== undefined) Log.info(outcome, logOptions);
  else if (acceptableStatuses.includes(status))
    Log.info(`${outcome}, no response body`, logOptions);
  else Log.warn(new Error(`${outcome}, JSON parsing error`), logOptions);
  // Whatever was let through without a value reaches the caller as null.
  return withItsLists(answer ?? null, expects) as Answer | null;
}

/** Of a proxy on the way: the service itself answers with JSON. */
const isWebPage = (text: string) => text.trimStart().startsWith('<');

function parseJson<Answer>(text: string, keepsGaps: KeptGaps): Answer | undefined {
  try {
    return parseAnswer(text, keepsGaps) as Answer;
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
  // The bare path goes along as `endpoint`, because the rules for headers compare whole paths:
  // `company?IncludeAll=true` would not be found among the exemptions, `company` is.
  return _fetchJson<Answer>(pathWithQuery, { ...options, endpoint: path });
}

function _postJson<Answer = unknown>(
  path: string,
  body: unknown = {},
  options?: CallOptions,
): Promise<Answer | null> {
  // Without a body it still sends `{}`, so the service always gets valid JSON.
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
