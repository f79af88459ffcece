/** What a caller may still change or add before a report leaves the device. */
export interface ErrorReport {
  unhandled: boolean;
  context?: string;
  groupingHash?: string;
  addMetadata(section: string, values: Record<string, unknown>): void;
}

export type PrepareReport = (report: ErrorReport) => void;
export type Severity = 'warning' | 'error';

export interface Breadcrumb {
  message: string;
  metadata: Record<string, unknown>;
  timestamp: Date;
}

export interface ReportToSend {
  error: Error | string;
  severity: Severity;
  breadcrumbs: readonly Breadcrumb[];
  prepare: PrepareReport;
}

type SendReport = (report: ReportToSend) => void;

const MOST_BREADCRUMBS_KEPT = 25;

/**
 * The breadcrumbs are kept here and not in the service's client, so that its code is loaded with the
 * first report instead of at every start.
 */
export function makeErrorReporting(loadSender: () => Promise<SendReport>) {
  let breadcrumbs: readonly Breadcrumb[] = [];
  let prepareEvery: PrepareReport = () => {};
  let sender: Promise<SendReport> | undefined;

  return {
    start(prepareEveryReport: PrepareReport): void {
      prepareEvery = prepareEveryReport;
    },

    leaveBreadcrumb(message: string, metadata: Record<string, unknown> = {}): void {
      const breadcrumb = { message, metadata, timestamp: new Date() };
      breadcrumbs = [...breadcrumbs, breadcrumb].slice(-MOST_BREADCRUMBS_KEPT);
    },

    /** Never fails: an error in reporting an error would only be one more to report. */
    report(error: Error | string, severity: Severity, prepare?: PrepareReport): void {
      const report: ReportToSend = {
        error,
        severity,
        breadcrumbs,
        prepare(event) {
          prepareEvery(event);
          prepare?.(event);
        },
      };
      sender ??= loadSender();
      sender.then((send) => send(report)).catch(() => {});
    },
  };
}
