import { isRejectedWithValue, type Middleware, type UnknownAction } from '@reduxjs/toolkit';
import { ApiError } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import type { AppDispatch, RootState } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { navigateToLogout } from 'app/session/auth/state';
import { getHttpStatus } from './errorWords';
import { connectToStore } from './storeAccess';

const NAVIGATION_ENDPOINT = 'navigationFetchNavigation';
const STATUSES_WITH_ALERT = [400, 403, 500];
/** Where these are asked, the screen itself says what failed and offers another try. */
const TOLD_BY_THE_SCREEN = [
  'scheduleEntryDetails',
  'scheduleEntryDetailsForQuickLink',
  'locationGetLocations',
];

interface FailedQuery {
  endpoint: string;
  status?: number;
  message?: string;
  address?: string;
}

/** Signs out whoever may not use the company that they chose. */
export const QueryAuthorizationErrorInterceptor: Middleware = ({ dispatch, getState }) => {
  connectToStore({ dispatch: dispatch as AppDispatch, getState: getState as () => RootState });

  return (next) => (action) => {
    const failure = readFailedQuery(action);
    if (failure?.endpoint === NAVIGATION_ENDPOINT && failure.status === 403) {
      refuseCompany(dispatch as AppDispatch);
    }
    return next(action);
  };
};

async function refuseCompany(dispatch: AppDispatch): Promise<void> {
  await dispatch(navigateToLogout());
  DismissibleAlert.alertCompat(
    'API Error',
    'We are unable to log you into the application at this time. Please Contact your administrator for further details.',
  );
}

/** Tells the user of a query that the service refused or failed to answer. */
export const QueryErrorInterceptor: Middleware = () => (next) => (action) => {
  const failure = readFailedQuery(action);
  if (failure) reportFailure(failure);
  return next(action);
};

function reportFailure({ endpoint, status = 0, message, address }: FailedQuery): void {
  if (!STATUSES_WITH_ALERT.includes(status)) return;
  if (status === 403 && endpoint === NAVIGATION_ENDPOINT) return;

  if (status !== 403) Log.error(new ApiError({ status }, address), { logTag: 'API' });
  if (TOLD_BY_THE_SCREEN.includes(endpoint)) return;
  DismissibleAlert.alertCompat(`API Error (${status})`, message);
}

function readFailedQuery(action: unknown): FailedQuery | undefined {
  if (!isRejectedWithValue(action)) return undefined;
  const { payload, error, meta } = action as UnknownAction & {
    payload: unknown;
    error?: { message?: string };
    meta: {
      arg?: { endpointName?: string };
      baseQueryMeta?: { response?: Response };
    };
  };
  const endpoint = meta.arg?.endpointName;
  if (!endpoint) return undefined;
  return {
    endpoint,
    status: getHttpStatus(payload),
    message: error?.message,
    address: meta.baseQueryMeta?.response?.url,
  };
}
