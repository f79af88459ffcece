import { readBuildSettings } from '../settings/settings';
import { makeErrorReporting, type ReportToSend } from './errorReportingCore';

export type { ErrorReport, PrepareReport } from './errorReportingCore';

/** Without a key nothing is sent. The native client reads the same key when the app launches. */
export const errorReporting = makeErrorReporting(async () => {
  if (!readBuildSettings().BUGSNAG_API_KEY) return () => {};

  const { default: Bugsnag } = await import('@bugsnag/react-native');
  const client = Bugsnag.start({ logger: null });

  return ({ error, breadcrumbs, complete }: ReportToSend) =>
    client.notify(error, (event) => {
      event.breadcrumbs = breadcrumbs.map((breadcrumb) => ({ type: 'manual', ...breadcrumb }));
      complete(event);
    });
});
