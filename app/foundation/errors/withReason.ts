import { describeWithoutValues } from './describeWithoutValues';
import { ApiError, isServerResponse } from './errorTypes';

/** What failed, and why: all that is logged beside a message reaches the console alone, and no report. */
export function withReason(whatFailed: string, failure: unknown): string {
  const error = isServerResponse(failure) ? new ApiError(failure) : failure;
  return `${whatFailed}: ${error instanceof Error ? error.message : describeWithoutValues(error)}`;
}
