/*
 * Watches the actions of the store for queries and mutations that failed, and passes each action
 * on unchanged. `readFailedQuery` boils such an action down to what both middlewares need. One
 * signs out whoever gets a 403 for the navigation; the other logs each failure and emits
 * `API_ERROR_EVENT` for those that `needsAlert` picks.
 */
import { isRejectedWithValue, type Middleware, type UnknownAction } from '@reduxjs/toolkit';
import { API_ERROR_EVENT, eventEmitter } from 'app/foundation/appEvents';
import type { EndpointOptions, QueryMeta } from 'app/foundation/endpointOptions';
import { ApiError } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import type { AppDispatch, RootState } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { navigateToLogout } from 'app/session/auth';
import { getHttpStatus } from './answers/errorWords';
import { connectToStore } from './storeAccess';

const NAVIGATION_ENDPOINT = 'navigationFetchNavigation';
/** 200 stands for an answer that isn't what was asked for. A busy service is soon asked again. */
const QUESTIONS_WITH_ALERT = [200, 400, 403, 500];
/**
 * Logged as errors. The rest, such as 403, 502 or no status at all, are only warnings.
 */
const REPORTED = [400, 500];

interface FailedQuery {
  endpoint: string;
  isMutation: boolean;
  error: unknown;
  status?: number;
  address?: string;
  method?: string;
  toldBy?: EndpointOptions['failureToldBy'];
}

/** Signs out whoever may not use the company that they chose. */
export const QueryAuthorizationErrorInterceptor: Middleware = ({ dispatch, getState }) => {
  // Runs once, when the store sets up its middleware, and so before any action passes through
  // here.
  connectToStore({ dispatch: dispatch as AppDispatch, getState: getState as () => RootState });

  return (next) => (action) => {
    const failure = readFailedQuery(action);
    if (failure?.endpoint === NAVIGATION_ENDPOINT && failure.status === 403) {
      // Not awaited: the failed action reaches the reducers without waiting for the sign-out.
      refuseCompany(dispatch as AppDispatch);
    }
    return next(action);
  };
};

async function refuseCompany(dispatch: AppDispatch): Promise<void> {
  // The alert waits until the sign-out is through, so it isn't opened on a screen that is about to
  // go.
  await dispatch(navigateToLogout());
  DismissibleAlert.alertCompat(
    'API Error',
    'We are unable to log you into the application at this time. Please Contact your administrator for further details.',
  );
}

/** Tells the person of a failure that its endpoint leaves to the general alert. */
export const QueryErrorInterceptor: Middleware = () => (next) => (action) => {
  const failure = readFailedQuery(action);
  if (failure) {
    const { status = -1, address, method, error } = failure;
    const report = new ApiError({ status }, address, method);
    if (REPORTED.includes(status)) Log.error(report, { logTag: 'API' });
    else Log.warn(report, { logTag: 'API' });
    if (needsAlert(failure)) {
      // A 500 is titled "API Error (500)". Neither 200 nor the -1 that stands for no status would
      // tell a person anything, so they get no number.
      const title = status > 200 ? `API Error (${status})` : undefined;
      eventEmitter.emit(API_ERROR_EVENT, { error, title });
    }
  }
  return next(action);
};

function needsAlert({ toldBy, status = 0, isMutation }: FailedQuery): boolean {
  // Whoever has lost their session is being signed out.
  if (toldBy || status === 401) return false;
  // A failed change is told whatever its status, even without one. A query with 502 stays silent.
  return isMutation || QUESTIONS_WITH_ALERT.includes(status);
}

function readFailedQuery(action: unknown): FailedQuery | undefined {
  // Lets through whatever was rejected without a value, such as a call that was aborted or skipped
  // by its condition.
  if (!isRejectedWithValue(action)) return undefined;
  const { payload, meta } = action as UnknownAction & {
    payload: unknown;
    meta: { arg?: { endpointName?: string; type?: string }; baseQueryMeta?: QueryMeta };
  };
  const { endpointName: endpoint, type } = meta.arg ?? {};
  if (!endpoint) return undefined;
  const { request, response, failureToldBy } = meta.baseQueryMeta ?? {};
  return {
    endpoint,
    isMutation: type === 'mutation',
    error: payload,
    status: getHttpStatus(payload),
    address: response?.url || request?.url,
    method: request?.method,
    toldBy: failureToldBy,
  };
}
