import { type FetchArgs, fetchBaseQuery } from '@reduxjs/toolkit/query';
import type {
  DozaraBaseQuery,
  ExpectedAnswer,
  KeptGaps,
  QueryError,
} from 'app/foundation/endpointOptions';
import { endpointsToIgnoreForStatus, TIMED_OUT, TOO_LATE } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import { PromiseWithTimeout } from 'app/foundation/promiseWithTimeout';
import type { AppDispatch, RootState } from 'app/foundation/state';
import { readAppIdentity } from 'app/platform/device/device';
import { getAccessToken, getUserAuthInfo, isSameUser } from 'app/session/auth';
import { apiMutex } from 'app/session/identity';
import { send } from './ahead/sendQuestion';
import { getHttpStatus } from './answers/errorWords';
import { isAsExpected, withItsLists } from './answers/expectedAnswer';
import { parseAnswer } from './answers/parseAnswer';
import { askQuestion } from './askQuestion';
import { type Act, getActUnderWay, getOwnAct, isOver } from './changes/act';
import { isAskedWithoutCompany } from './companyHeaderExemptions';
import {
  addressOf,
  buildCompanyHeader,
  buildMdmHeader,
  getApiUrl,
  type Headers,
  isOwnService,
} from './headers';
import { toQueryString } from './queryString';
import { sendWithValidToken } from './token/tokenRenewal';
import { endingWith, isUnheard, watchDeparture } from './transfer';

const QUERY_TIMEOUT_SECONDS = 60;

type QueryResult = Awaited<ReturnType<DozaraBaseQuery>>;

export const baseQueryWithEnhancements: DozaraBaseQuery = async (asked, api, options) => {
  const isChange = api.type === 'mutation' && !options?.isRepeatable;
  const act = api.type === 'mutation' ? getOwnAct() : getActUnderWay();
  const request = act ? inCompanyOf(act, asked, api.endpoint) : asked;
  const readIdToken = () => getUserAuthInfo(api.getState() as RootState)?.idToken;
  const askedBy = act ? act.idToken : readIdToken();
  await apiMutex.waitForUnlock();
  if (!isSameUser(askedBy, readIdToken())) {
    const error = 'Somebody else has signed in';
    return { error: { status: 'FETCH_ERROR', error, isUnwanted: true } };
  }
  const isRenewable = !endpointsToIgnoreForStatus(401).includes(urlOf(request));
  const dispatch = api.dispatch as AppDispatch;
  const ask = () =>
    dispatch(
      sendWithValidToken(
        () =>
          isChange && act && isOver(act)
            ? Promise.resolve<QueryResult>({ error: { status: 'CUSTOM_ERROR', error: TOO_LATE } })
            : sendWithinTimeout(request, api, options ?? {}),
        ({ error }) => isRenewable && getHttpStatus(error) === 401,
      ),
    ).catch(failAsUnreachable);
  const result = isChange
    ? await ask()
    : await askQuestion(ask, ({ error }) => (api.signal.aborted ? undefined : error));
  // The cache hands its `meta` on with the outcome, to whoever watches it.
  return { ...result, meta: { ...result.meta, ...options } };
};

function inCompanyOf(act: Act, asked: string | FetchArgs, endpoint: string): FetchArgs {
  const request = typeof asked === 'string' ? { url: asked } : asked;
  if (isAskedWithoutCompany(endpoint) || !isOwnService(addressOf(request.url))) return request;
  return { ...request, headers: { ...buildCompanyHeader(act), ...(request.headers as Headers) } };
}

function failAsUnreachable(failure: unknown): QueryResult {
  Log.warn(failure, { logTag: 'API' });
  return { error: { status: 'FETCH_ERROR', error: 'Network Unreachable' } };
}

async function readAnswer(response: Response, keepsGaps: KeptGaps): Promise<unknown> {
  const text = await response.text();
  return text ? parseAnswer(text, keepsGaps) : null;
}

const sendQuery = fetchBaseQuery({
  baseUrl: getApiUrl(),
  fetchFn: (request, init) => send(request as Request, init),
  paramsSerializer: toQueryString,
  prepareHeaders: async (headers, { getState, endpoint, arg }) => {
    const state = getState() as RootState;
    const { version, platform } = readAppIdentity();
    const accessToken = getAccessToken(state);

    headers.set('MobileApplicationVersion', version);
    headers.set('MobileOS', platform);
    if (!isOwnService(addressOf(urlOf(arg)))) return headers;

    const secrets = {
      ...(accessToken && { authorization: `Bearer ${accessToken}` }),
      ...(!isAskedWithoutCompany(endpoint) && buildCompanyHeader(state)),
      ...(await buildMdmHeader(state)),
    };
    for (const [name, value] of Object.entries<string>(secrets)) {
      if (!headers.has(name)) headers.set(name, value);
    }
    return headers;
  },
});

async function sendWithinTimeout(
  ...[request, api, options]: Parameters<DozaraBaseQuery>
): Promise<QueryResult> {
  const call = endingWith(api.signal);
  const hasLeft = watchDeparture();
  const args = typeof request === 'string' ? { url: request } : request;
  const isChange = api.type === 'mutation' && !options.isRepeatable;
  const { keepsGaps = !isChange } = options;
  const answer = sendQuery(
    { ...args, responseHandler: (response) => readAnswer(response, keepsGaps) },
    { ...api, signal: call.signal },
    options,
  );
  const result = await PromiseWithTimeout<QueryResult>(
    (resolve, reject) => void Promise.resolve(answer).then(resolve, reject),
    {
      timeoutInSeconds: QUERY_TIMEOUT_SECONDS,
      onTimeout(resolve) {
        resolve({ error: { status: 'TIMEOUT_ERROR', error: TIMED_OUT } });
        call.abort();
      },
    },
  );
  const error = result.error ?? findUnexpected(result.data, options.expects);
  if (!error) return { data: withItsLists(result.data, options.expects), meta: result.meta };
  const isOpen = isChange && isUnanswered(error) && hasLeft();
  return { error: isOpen ? { ...error, mayBeDone: true } : error, meta: result.meta };
}

/** Whether the service itself never said how the call ended. */
function isUnanswered(error: QueryError): boolean {
  const status = getHttpStatus(error);
  return status === undefined || status === 200 || isUnheard({ status });
}

function findUnexpected(answer: unknown, expected?: ExpectedAnswer): QueryError | undefined {
  if (isAsExpected(answer, expected)) return undefined;
  return { status: 'PARSING_ERROR', originalStatus: 200, data: '', error: 'Unexpected answer' };
}

function urlOf(request: string | FetchArgs): string {
  return typeof request === 'string' ? request : request.url;
}
