import { ApiError, isServerResponse, TIMED_OUT, TOO_LATE } from 'app/foundation/errors';
import { WINDOW_BLOCKED } from 'app/platform/outside/openWithinPress';
import { getFlattenedErrorsFromResponse, messageOf, readFailure } from './responses';

export enum ErrorKind {
  /** The call ended before it got an answer. */
  Unreachable = 'Unreachable',
  TimedOut = 'TimedOut',
  /** No answer came to a change: it may have been made all the same. */
  MayBeDone = 'MayBeDone',
  /** Never sent: it was pressed too long ago. */
  TooLate = 'TooLate',
  /** The service refused what was sent; its own messages say why. */
  Invalid = 'Invalid',
  SignedOut = 'SignedOut',
  Forbidden = 'Forbidden',
  Missing = 'Missing',
  Conflict = 'Conflict',
  ServiceFailed = 'ServiceFailed',
  /** By the browser: the sign-in and some pages need one of their own. */
  WindowBlocked = 'WindowBlocked',
  Unknown = 'Unknown',
}

const WORDS: Record<ErrorKind, string> = {
  [ErrorKind.Unreachable]: "We can't reach Dozara. Check your connection and try again.",
  [ErrorKind.TimedOut]: 'Dozara is taking too long to answer. Please try again.',
  [ErrorKind.MayBeDone]:
    'No answer came from Dozara, so this may have gone through. Check before you try again.',
  [ErrorKind.TooLate]:
    'This took too long, so nothing was sent. Press the button again if you still want it.',
  // Not only forms are refused: there may be nothing that anybody entered.
  [ErrorKind.Invalid]: "Dozara didn't accept this. Try again, or ask your administrator.",
  [ErrorKind.SignedOut]: 'Your session has ended. Please log in again.',
  [ErrorKind.Forbidden]: "You don't have access to this. Your administrator can change that.",
  [ErrorKind.Missing]: 'This is no longer available. Somebody may have removed it.',
  [ErrorKind.Conflict]:
    'Somebody else changed this in the meantime. Please check it before you go on.',
  [ErrorKind.ServiceFailed]: 'Something went wrong at Dozara. Please try again in a moment.',
  [ErrorKind.WindowBlocked]:
    'Your browser blocks new windows. Allow pop-ups for this site in its settings, then try again.',
  [ErrorKind.Unknown]: 'Something went wrong. Please try again.',
};

const KIND_BY_STATUS: Record<number, ErrorKind> = {
  // "OK", but not what was asked for.
  200: ErrorKind.ServiceFailed,
  400: ErrorKind.Invalid,
  401: ErrorKind.SignedOut,
  403: ErrorKind.Forbidden,
  404: ErrorKind.Missing,
  408: ErrorKind.TimedOut,
  409: ErrorKind.Conflict,
  410: ErrorKind.Missing,
  422: ErrorKind.Invalid,
  504: ErrorKind.TimedOut,
};

export const describeKind = (kind: ErrorKind) => WORDS[kind];

/** What to tell the user about any failed call, whichever of the two styles made it. */
export function describeError(error: unknown): string {
  return WORDS[getErrorKind(error)];
}

/** The same, but in the service's own words where it says what is wrong with the input, or what has changed. */
export async function describeFailure(error: unknown): Promise<string> {
  const messages = await getFlattenedErrorsFromResponse(error).catch(() => []);
  const isConflict = getErrorKind(error) === ErrorKind.Conflict;
  const change = isConflict ? messageOf(await readFailure(error)) : undefined;
  return messages.join('\n') || change || describeError(error);
}

export function getErrorKind(error: unknown): ErrorKind {
  const { status, statusText, mayBeDone, error: cause, code } = asFailure(error);
  if (code === WINDOW_BLOCKED) return ErrorKind.WindowBlocked;
  if (mayBeDone) return ErrorKind.MayBeDone;
  if (statusText === TOO_LATE || cause === TOO_LATE) return ErrorKind.TooLate;
  if (status === 'TIMEOUT_ERROR' || statusText === TIMED_OUT) return ErrorKind.TimedOut;
  if (status === 'FETCH_ERROR' || status === -1) return ErrorKind.Unreachable;

  const httpStatus = getHttpStatus(error);
  if (httpStatus === undefined) return ErrorKind.Unknown;
  return (
    KIND_BY_STATUS[httpStatus] ?? (httpStatus >= 500 ? ErrorKind.ServiceFailed : ErrorKind.Unknown)
  );
}

/** The status of the answer, also when a query couldn't read its body; none without an answer. */
export function getHttpStatus(error: unknown): number | undefined {
  const { status, originalStatus } = asFailure(error);
  const httpStatus = originalStatus ?? status;
  return typeof httpStatus === 'number' && httpStatus > 0 ? httpStatus : undefined;
}

/** Whoever waited for it has cancelled it, or signed out: it's told to nobody. */
export const isUnwanted = (error: unknown) => asFailure(error).isUnwanted === true;

interface Failure {
  status?: number | string;
  originalStatus?: number;
  statusText?: string;
  error?: unknown;
  mayBeDone?: boolean;
  isUnwanted?: boolean;
  code?: string;
}

function asFailure(error: unknown): Failure {
  if (error instanceof ApiError) return error.response;
  if (isServerResponse(error)) return { status: error.status };
  return (error ?? {}) as Failure;
}
