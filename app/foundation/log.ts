import { type ErrorReport, errorReporting, type PrepareReport } from 'app/platform/errorReporting';
import { LogBox } from 'react-native';
import { DozaraConfig, environmentIsDev, LogLevel } from './config';
import { describeWithoutValues } from './errors/describeWithoutValues';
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

  warn(message: unknown, options?: LogOptions, ...extra: unknown[]): void {
    if (!environmentIsDev()) {
      if (options?.logToBugsnag !== false) reportWarning(message, options);
      return;
    }
    const isPrinted = printIfAllowed(LogLevel.Warning, console.warn, message, options, extra);
    if (isPrinted) reportWarning(message, { ...options, unhandled: false });
  },

  error(message: unknown, options?: LogOptions, ...extra: unknown[]): void {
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
  LogBox.ignoreLogs([/react-navigation.*outdated/i, /^Require cycle:/, /registerDevice/]);
  errorReporting.start(bugsnagOnErrorHandler);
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
  write(options?.logTag ? `[${options.logTag}] ${message}` : message, extra);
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
  const isSendable = message instanceof Error || typeof message === 'string';
  errorReporting.report(isSendable ? message : describeWithoutValues(message), severity, prepare);
}
