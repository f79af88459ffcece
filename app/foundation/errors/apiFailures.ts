import { API_ERROR_EVENT, eventEmitter, UNAUTHORIZED_ACCESS_EVENT } from '../appEvents';
import type { ApiError, FailedResponse } from './errorTypes';

const SILENT_WHEN_UNAUTHORIZED = [
  'api/logout',
  'api/login',
  'sso/login/login',
  'device',
  '/PushNotification/Unsubscribe',
];
const SILENT_WHEN_SERVER_FAILS = ['appInfo/version', 'sendPage/send'];

export function endpointsToIgnoreForStatus(status: number): readonly string[] {
  if (status === 401) return SILENT_WHEN_UNAUTHORIZED;
  return status >= 500 ? SILENT_WHEN_SERVER_FAILS : [];
}

export function shouldEmitErrorEvent({ status, url = '' }: FailedResponse): boolean {
  return !endpointsToIgnoreForStatus(status).some((endpoint) => url.includes(endpoint));
}

/** Tells the app of a failed answer that no caller has dealt with: sign-out or an alert. */
export function handleApiError({ response }: ApiError): void {
  if (!shouldEmitErrorEvent(response)) return;

  if (response.status === 401) eventEmitter.emit(UNAUTHORIZED_ACCESS_EVENT);
  else if (response.status === 400 || response.status >= 500) {
    eventEmitter.emit(API_ERROR_EVENT, response);
  }
}
