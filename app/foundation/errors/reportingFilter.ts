import type { ErrorReport } from 'app/platform/errors/errorReporting';
import { DozaraConfig } from '../config';
import { ApiError, ResumeError, UnhandledPromiseRejectionError } from './errorTypes';

const REPORTED_STATUSES = [400, 500];
/** At the end of a path: the service's address has one of its own, such as "/api/". */
const NEVER_REPORTED = /\/(features|appinfo\/(ping|version))$/i;
const ENVIRONMENTS_WITH_USERS = ['prod', 'sandbox', 'test', 'staging'];

export function bugsnagShouldIgnoreEndpoint(path: string): boolean {
  return NEVER_REPORTED.test(path);
}

export function shouldReportErrorToBugsnag(error: unknown): boolean {
  if (error instanceof ApiError) {
    return error.statusIsIn(REPORTED_STATUSES) && !bugsnagShouldIgnoreEndpoint(error.urlPath);
  }
  if (error instanceof ResumeError) return false;
  if (!ENVIRONMENTS_WITH_USERS.includes(DozaraConfig.environment)) return true;
  return !(error instanceof UnhandledPromiseRejectionError);
}

/** Runs on every report, before what its sender has to add. */
export function bugsnagOnErrorHandler(report: ErrorReport): void {
  report.unhandled = true;
  report.addMetadata('releaseStage', { environment: DozaraConfig.environment });
}
