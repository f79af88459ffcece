import { readBuildSettings } from '../settings/settings';
import { recordCall } from '../twin';
import { type Breadcrumb, makeErrorReporting, type ReportToSend } from './errorReportingCore';

export type { ErrorReport, PrepareReport } from './errorReportingCore';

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
    logger: null,
    trackInlineScripts: false,
  });

  return (report: ReportToSend) => {
    recordReport(report);
    client.notify(report.error, (event) => {
      event.breadcrumbs = report.breadcrumbs.map(toBrowserBreadcrumb) as never;
      // The page's address: after a sign-in it carries the code that buys a token.
      event.request = {};
      report.complete(event);
    });
  };
});

/** The browser's client sends breadcrumbs as they are, so under the names of the service. */
function toBrowserBreadcrumb({ message, metadata, timestamp }: Breadcrumb) {
  return { type: 'manual', name: message, metaData: metadata, timestamp };
}

function recordReport({ error, breadcrumbs, complete }: ReportToSend): void {
  const metadata: Record<string, unknown> = {};
  const report = {
    severity: '',
    unhandled: false,
    errors: [{ errorMessage: typeof error === 'string' ? error : error.message }],
    addMetadata(section: string, values: Record<string, unknown>) {
      metadata[section] = values;
    },
  };
  complete(report);
  const { addMetadata, ...marks } = report;
  const trail = breadcrumbs.map(({ message, metadata }) => ({ message, metadata }));
  recordCall('errorReporting', 'report', { ...marks, metadata, breadcrumbs: trail });
}
