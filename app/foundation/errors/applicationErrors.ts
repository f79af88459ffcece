import type { ErrorReport } from 'app/platform/errors/errorReporting';
import {
  onUncaughtError,
  setupUnhandledPromiseRejectionHandler,
} from 'app/platform/errors/globalErrors';
import { eventEmitter, INSUFFICIENT_STORAGE_EVENT } from '../appEvents';
import { LocalStorageSections, storeDataInLocalStorage } from '../localStorage';
import { Log } from '../log';
import { handleApiError } from './apiFailures';
import { describeWithoutValues } from './describeWithoutValues';
import {
  ApiError,
  BugsnagContextError,
  isServerResponse,
  NativeError,
  ResumeError,
  UnhandledPromiseRejectionError,
} from './errorTypes';

interface ErrorMetadata {
  section: string;
  values: Record<string, unknown>;
}

/** Every failure that nobody else has dealt with ends here. */
export function onApplicationError(error: unknown, metadata?: ErrorMetadata): void {
  if (!isInsufficientStorageError(error)) rememberCrash();

  Log.error(error, {
    logTag: 'GlobalErrorHandler',
    errorReportData:
      error instanceof BugsnagContextError
        ? (report) => describeError(report, error, metadata)
        : undefined,
    unhandled: !(error instanceof UnhandledPromiseRejectionError),
  });
}

function rememberCrash(): void {
  // A rejection left open here would come back as the next error to remember.
  storeDataInLocalStorage(LocalStorageSections.LastCrash, new Date().toISOString()).catch(() => {});
}

function describeError(report: ErrorReport, error: BugsnagContextError, metadata?: ErrorMetadata) {
  if (error instanceof ApiError) report.groupingHash = error.groupingHash;
  report.context = error.context;
  if (metadata) report.addMetadata(metadata.section, metadata.values);
}

export function registerGlobalErrorHandler(): void {
  onUncaughtError(onApplicationError);
  setupUnhandledPromiseRejectionHandler(handleUnhandledRejection);
}

export function handleUnhandledRejection(id: number, reason: unknown): void {
  if (handleAsSpecificErrorIfAppropriate(reason)) return;
  // An alert that is closed without a choice rejects with nothing: no failure.
  if (reason === null || reason === undefined) return;

  onApplicationError(rejectionErrorOf(reason), { section: 'Promise Rejection', values: { id } });
}

function rejectionErrorOf(reason: unknown): UnhandledPromiseRejectionError {
  if (reason instanceof Error) {
    const { message, stack } = reason;
    return new UnhandledPromiseRejectionError(`${message}\n${stack ?? ''}`, stack);
  }
  const message = typeof reason === 'string' ? reason : describeWithoutValues(reason);
  return new UnhandledPromiseRejectionError(`${message}\n`);
}

/** True when nothing is left to be done about a rejection's reason. */
export function handleAsSpecificErrorIfAppropriate(value: unknown): boolean {
  if (value instanceof Error && isNativeError(value)) {
    handleNativeError(value);
    onApplicationError(new NativeError(value));
    return true;
  }
  if (isServerResponse(value)) {
    const error = new ApiError(value);
    handleApiError(error, value);
    onApplicationError(error);
    return true;
  }
  if (value instanceof ApiError) {
    // Whoever made it has logged it.
    handleApiError(value);
    return true;
  }
  return value instanceof ResumeError;
}

function isNativeError(error: unknown): boolean {
  return messageOf(error).includes('NSCocoaErrorDomain');
}

function isInsufficientStorageError(error: unknown): boolean {
  return messageOf(error).includes('Code=640');
}

function handleNativeError(error: unknown): void {
  if (isInsufficientStorageError(error)) eventEmitter.emit(INSUFFICIENT_STORAGE_EVENT);
}

function messageOf(error: unknown): string {
  const message = (error as Partial<Error> | null | undefined)?.message;
  return typeof message === 'string' ? message : '';
}
