/** What a sender may still change or add before a report leaves the device. */
export interface ErrorReport {
  unhandled: boolean;
  context?: string;
  groupingHash?: string;
  addMetadata(section: string, values: Record<string, unknown>): void;
}

export type PrepareReport = (report: ErrorReport) => void;
type Severity = 'warning' | 'error';

export interface Breadcrumb {
  message: string;
  metadata: Record<string, unknown>;
  timestamp: Date;
}

export interface ReportToSend {
  error: Error | string;
  breadcrumbs: readonly Breadcrumb[];
  /** To be run on the report in the form that the service's client gives it. */
  complete: (report: ErrorReport & ClientReport) => void;
}

interface ClientReport {
  severity: string;
  errors: { errorMessage: string }[];
}

const MOST_BREADCRUMBS_KEPT = 25;

/**
 * The breadcrumbs are kept here and not in the service's client, so that its code is loaded with the
 * first report instead of at every start.
 */
export function makeErrorReporting(loadSender: () => Promise<(report: ReportToSend) => void>) {
  let breadcrumbs: readonly Breadcrumb[] = [];
  let prepareEvery: PrepareReport = () => {};
  let sender: Promise<((report: ReportToSend) => void) | undefined> | undefined;

  /** A browser without a connection can't fetch it. */
  function loadWithNextReport(): undefined {
    sender = undefined;
  }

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
      const complete: ReportToSend['complete'] = (report) => {
        report.severity = severity;
        for (const sent of report.errors)
          sent.errorMessage = withoutPersonalText(sent.errorMessage);
        prepareEvery(report);
        prepare?.(report);
      };
      const report = { error, breadcrumbs, complete };
      sender ??= loadSender().catch(loadWithNextReport);
      sender.then((send) => send?.(report)).catch(() => {});
    },
  };
}

/** Engines quote what they couldn't read, such as the start of an answer, without closing the quote. */
function withoutPersonalText(message: string): string {
  return message.replace(/".*/s, '"…').replace(/[\w.+-]+@[\w-]+\.[\w.-]+/g, '…');
}
