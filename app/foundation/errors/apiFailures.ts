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

function shouldEmitErrorEvent({ status, url = '' }: FailedResponse): boolean {
  return !endpointsToIgnoreForStatus(status).some((endpoint) => url.includes(endpoint));
}

/**
 * Tells the app of a failed call that no caller has dealt with: sign-out or an alert. The alert wants
 * the answer itself, for its body may say what was wrong.
 */
export function handleApiError({ response }: ApiError, answer?: unknown): void {
  if (response.isUnwanted || !shouldEmitErrorEvent(response)) return;

  if (response.status === 401) eventEmitter.emit(UNAUTHORIZED_ACCESS_EVENT);
  else eventEmitter.emit(API_ERROR_EVENT, { error: answer ?? response });
}
