import { makeErrorReporting, type ReportToSend } from './errorReportingCore';
import { readBuildSettings } from './settings';
import { recordCall } from './twin';

export type { ErrorReport, PrepareReport, Severity } from './errorReportingCore';

export const errorReporting = makeErrorReporting(async () => {
  const apiKey = readBuildSettings().BUGSNAG_API_KEY;
  if (!apiKey) return recordReport;

  const { default: Bugsnag } = await import('@bugsnag/js');
  const client = Bugsnag.start({
    apiKey,
    autoDetectErrors: false,
    autoTrackSessions: false,
    collectUserIp: false,
    enabledBreadcrumbTypes: [],
    generateAnonymousId: false,
    trackInlineScripts: false,
  });

  return (report: ReportToSend) => {
    recordReport(report);
    client.notify(report.error, (event) => {
      event.severity = report.severity;
      event.breadcrumbs = report.breadcrumbs.map(toBrowserBreadcrumb) as never;
      // The page's address: after a sign-in it carries the code that buys a token.
      event.request = {};
      report.prepare(event);
    });
  };
});

/** The browser's client sends breadcrumbs as they are, under the names of the service. */
function toBrowserBreadcrumb({
  message,
  metadata,
  timestamp,
}: ReportToSend['breadcrumbs'][number]) {
  return { type: 'manual', name: message, metaData: metadata, timestamp };
}

function recordReport({ error, severity, breadcrumbs, prepare }: ReportToSend): void {
  const metadata: Record<string, unknown> = {};
  const event = {
    unhandled: false,
    addMetadata(section: string, values: Record<string, unknown>) {
      metadata[section] = values;
    },
  };
  prepare(event);
  const { addMetadata, ...marks } = event;
  recordCall('errorReporting', 'report', {
    message: typeof error === 'string' ? error : error.message,
    severity,
    ...marks,
    metadata,
    breadcrumbs: breadcrumbs.map(({ message, metadata }) => ({ message, metadata })),
  });
}
