import { QueryStatus } from '@reduxjs/toolkit/query';
import { PromiseStateType } from './sharedTypes';

/**
 * Goes into `meta.requestId` of a server action that can overlap with another of its kind. A slice
 * keeps the id of the latest _PENDING and ignores the outcome of every other request.
 */
export function generateRequestId(): number {
  return Math.random();
}

export function queryStatusToPromiseStateType(status: QueryStatus | undefined): PromiseStateType {
  switch (status) {
    case QueryStatus.pending:
      return PromiseStateType.Pending;
    case QueryStatus.fulfilled:
      return PromiseStateType.Fulfilled;
    case QueryStatus.rejected:
      return PromiseStateType.Rejected;
    default:
      return PromiseStateType.Inactive;
  }
}
