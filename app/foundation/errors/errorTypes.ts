export enum ErrorContext {
  Api = 'ApiError',
  Boundary = 'BoundaryError',
  Native = 'NativeError',
  Resume = 'ResumeError',
  UnhandledPromiseRejection = 'UnhandledPromiseRejectionError',
  UnknownAssignmentConflict = 'UnknownAssignmentConflictError',
}

/** Base of the app's own errors: `context` is the name under which a report is filed. */
export class BugsnagContextError extends Error {
  constructor(
    public context: ErrorContext,
    message: string,
    stack?: string,
  ) {
    super(message);
    this.name = context;
    if (stack) this.stack = stack;
  }
}

/** The `statusText` of a call that was given up. */
export const TIMED_OUT = 'API request timed out';
/** Never sent: whoever pressed the button did so too long ago. */
export const TOO_LATE = 'Pressed too long ago';

/** Status -1 stands for a call that never got an answer. */
export interface FailedResponse {
  status: number;
  statusText?: string;
  url?: string;
  /** Of a change: it may have been made all the same, for only its answer was lost. */
  mayBeDone?: boolean;
  /** Nobody waits for the call any more: it was given up, or somebody else has signed in. */
  isUnwanted?: boolean;
}

/**
 * A failed server call. It keeps the method, the status and the address without its query: bodies,
 * headers and queries can hold names, search texts and patient data, and errors end up in reports.
 */
export class ApiError extends BugsnagContextError {
  readonly response: FailedResponse;
  readonly urlPath: string;
  readonly groupingHash: string;

  constructor(response: FailedResponse, url?: string, method?: string) {
    const { status, statusText, mayBeDone, isUnwanted } = response;
    const address = url || response.url || '';
    const urlPath = pathOf(address);
    const call = [method, urlPath].filter(Boolean).join(' ');
    super(ErrorContext.Api, `API error${call && ` on ${call}`}, status: ${status}`);
    this.response = { status, statusText, url: withoutQuery(address), mayBeDone, isUnwanted };
    this.urlPath = urlPath;
    this.groupingHash = getHashCodeFromString(
      ['ApiError', status, urlPath].filter((part) => part !== '').join(':'),
    );
  }

  statusIs(status: number): boolean {
    return this.response.status === status;
  }

  statusIsIn(statuses: readonly number[]): boolean {
    return statuses.includes(this.response.status);
  }
}

/** For whatever still waited for somebody: it's told to nobody. */
export const signedOut = () => new ApiError({ status: -1, isUnwanted: true });

/** By its shape: on phones the answers of `fetch` are no instances of the global `Response`. */
export function isServerResponse(value: unknown): value is Response {
  const { status, json } = (value ?? {}) as Partial<Response>;
  return typeof status === 'number' && typeof json === 'function';
}

function pathOf(address: string): string {
  if (!address) return '';
  try {
    return new URL(address).pathname;
  } catch {
    return 'InvalidURL';
  }
}

function withoutQuery(address: string): string {
  return address.split(/[?#]/, 1)[0] ?? '';
}

export class UnhandledPromiseRejectionError extends BugsnagContextError {
  constructor(message: string, stack?: string) {
    super(ErrorContext.UnhandledPromiseRejection, message, stack);
  }
}

/** Ends a resume early; nobody needs to hear of it. */
export class ResumeError extends BugsnagContextError {
  constructor(message: string) {
    super(ErrorContext.Resume, message);
  }
}

export class NativeError extends BugsnagContextError {
  constructor(readonly underlyingError: Error) {
    super(ErrorContext.Native, underlyingError.message);
  }
}

/** The same text gives the same number on every device, so that alike reports are grouped. */
export function getHashCodeFromString(text: string): string {
  let hash = 0;
  for (let index = 0; index < text.length; index++) {
    hash = (Math.imul(hash, 31) + text.charCodeAt(index)) | 0;
  }
  return String(hash);
}
