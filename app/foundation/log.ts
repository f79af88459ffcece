import {
  type ErrorReport,
  errorReporting,
  type PrepareReport,
} from 'app/platform/errors/errorReporting';
import { LogBox } from 'react-native';
import { DozaraConfig, environmentIsDev, LogLevel } from './config';
import { describeWithoutValues } from './errors/describeWithoutValues';
import { ApiError, isServerResponse } from './errors/errorTypes';
import { bugsnagOnErrorHandler, shouldReportErrorToBugsnag } from './errors/reportingFilter';

export interface LogOptions {
  /** Stands in square brackets before the message on the console. */
  logTag?: string;
  suppressConsoleLogs?: boolean;
  /** Reports with the same key are shown as one. */
  groupingHash?: string;
  unhandled?: boolean;
  errorReportData?: (report: ErrorReport) => void;
  /** False keeps a warning out of the reports. */
  logToBugsnag?: boolean;
}

const faultsTold = new Set<string>();

/**
 * The console is written to in development only; warnings and errors are also reported. Neither may
 * ever hold a name, an address, a PIN, a token or patient data: log keys, kinds and counts.
 */
export const Log = {
  debug(message: unknown, options?: LogOptions, ...extra: unknown[]): void {
    printIfAllowed(LogLevel.Debug, console.debug, message, options, extra);
  },

  info(message: unknown, options?: LogOptions, ...extra: unknown[]): void {
    printIfAllowed(LogLevel.Info, console.log, message, options, extra);
  },

  warn(reason: unknown, options?: LogOptions, ...extra: unknown[]): void {
    const message = nameFailedCall(reason);
    const isPrinted = printIfAllowed(LogLevel.Warning, console.warn, message, options, extra);
    if (options?.logToBugsnag === false) return;
    // A developer who silences a warning on the console doesn't want its reports either.
    if (!environmentIsDev()) reportWarning(message, options);
    else if (isPrinted) reportWarning(message, { ...options, unhandled: false });
  },

  /** For what is wrong with the service's data: it comes again with every answer, and in many rows. */
  warnOnce(reason: unknown, options?: LogOptions): void {
    const fault = String(reason);
    if (faultsTold.has(fault)) return;
    faultsTold.add(fault);
    Log.warn(reason, options);
  },

  error(reason: unknown, options?: LogOptions, ...extra: unknown[]): void {
    const message = nameFailedCall(reason);
    if (environmentIsDev() && !options?.suppressConsoleLogs) {
      print(console.error, message, options, extra);
    }
    if (options?.unhandled === false) reportWarning(message, options);
    else report(message, 'error', options?.errorReportData);
  },

  leaveBreadcrumb(message: string, metadata?: Record<string, unknown>): void {
    errorReporting.leaveBreadcrumb(message, metadata);
  },
};

export function configureLogging(): void {
  LogBox.ignoreLogs(['Require cycle:', 'registerDeviceForRemoteMessages']);
  errorReporting.start(bugsnagOnErrorHandler);
}

/** A refused call rejects with the answer itself, which would be reported as `{}`. */
function nameFailedCall(reason: unknown): unknown {
  return isServerResponse(reason) ? new ApiError(reason) : reason;
}

type Print = (...line: unknown[]) => void;

function printIfAllowed(
  level: LogLevel,
  write: Print,
  message: unknown,
  options: LogOptions | undefined,
  extra: unknown[],
): boolean {
  const isAllowed =
    environmentIsDev() && !options?.suppressConsoleLogs && DozaraConfig.logLevel <= level;
  if (isAllowed) print(write, message, options, extra);
  return isAllowed;
}

function print(write: Print, message: unknown, options: LogOptions | undefined, extra: unknown[]) {
  const text = textOf(message);
  write(options?.logTag ? `[${options.logTag}] ${text}` : text, extra);
}

function textOf(message: unknown): string {
  if (message instanceof Error) return describeWithStack(message);
  return typeof message === 'string' ? message : describeWithoutValues(message);
}

/** Safari's stacks begin with the first call, and don't say what went wrong. */
function describeWithStack(error: Error): string {
  const { message, stack = '' } = error;
  return stack.includes(message) ? stack || String(error) : `${error}\n${stack}`;
}

function reportWarning(message: unknown, options?: LogOptions): void {
  report(message, 'warning', (event) => {
    event.unhandled = options ? options.unhandled === true : true;
    event.groupingHash = options?.groupingHash;
    options?.errorReportData?.(event);
  });
}

function report(message: unknown, severity: 'warning' | 'error', prepare?: PrepareReport): void {
  if (!shouldReportErrorToBugsnag(message)) return;
  errorReporting.report(message instanceof Error ? message : textOf(message), severity, prepare);
}
