import type { ConflictReason } from 'app/conflicts/state';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import type { Task } from 'app/schedule/state';
import type { StaffMember } from './types';

/** What became of one day. */
export interface SubmittedDay {
  Date: string;
  RequestKey?: string;
  Task: Task;
  StartDateTimeLocal?: string | null;
  EndDateTimeLocal?: string | null;
  IsWaitlist?: boolean;
  IsConflict?: boolean;
  Error?: string | null;
  ConflictData?: readonly ConflictReason[] | null;
}

/** A shift as it would be once the request has split others. */
export interface FutureScheduleEntry {
  Date: string;
  StartTime?: string | null;
  EndTime?: string | null;
  Task: Partial<Task>;
  RequestTriggeringSplit?: boolean;
  RequestFromSplit?: boolean;
  NewPendingRequest?: boolean;
  DisplayKey?: string;
}

/** Goes back to the service as it came. */
export interface SplitRequest {
  StartDate: string;
  [more: string]: unknown;
}

export interface SubmitRequestResult {
  Counts: { Submitted: number; Waitlist: number; Conflict: number; Split: number };
  Data?: readonly SubmittedDay[] | null;
  ConflictStaffMembers?: readonly StaffMember[] | null;
  ConflictTasks?: readonly Task[] | null;
  ConflictScheduleEntryDisplayNames?: Record<string, string> | null;
  FutureSchedule?: readonly FutureScheduleEntry[] | null;
  RequestSubmissionData?: readonly SplitRequest[] | null;
  /** So many more days, or parts of one, can't be shown. */
  missing?: number;
}

export interface SubmissionState {
  /** While it is pending, nothing else can be submitted. */
  submitRequestState: PromiseStateType;
  /** Of the latest, as long as the request that was sent is the one in the making. */
  submitRequestId?: number;
  /** The latest answer, which the pages that check it go by. */
  submittedRequestResult?: SubmitRequestResult;
}

const initialState: SubmissionState = { submitRequestState: PromiseStateType.Inactive };

type WithId = { meta: { requestId: number } };

type SubmissionAction =
  | ({ type: 'SUBMIT_REQUEST_PENDING' } & WithId)
  /** Without a payload the service didn't say what it found. */
  | ({ type: 'SUBMIT_REQUEST_FULFILLED'; payload?: SubmitRequestResult } & WithId)
  | ({ type: 'SUBMIT_REQUEST_REJECTED' } & WithId)
  | { type: 'RESET_MAKE_REQUEST_STATE' };

export function submissionReducer(
  state: SubmissionState = initialState,
  action: SubmissionAction,
): SubmissionState {
  switch (action.type) {
    case 'SUBMIT_REQUEST_PENDING':
      return {
        ...state,
        submitRequestState: PromiseStateType.Pending,
        submitRequestId: action.meta.requestId,
      };
    case 'SUBMIT_REQUEST_FULFILLED':
      return state.submitRequestId === action.meta.requestId
        ? {
            ...state,
            submitRequestState: PromiseStateType.Fulfilled,
            submittedRequestResult: action.payload ?? state.submittedRequestResult,
          }
        : state;
    case 'SUBMIT_REQUEST_REJECTED':
      return state.submitRequestId === action.meta.requestId
        ? { ...state, submitRequestState: PromiseStateType.Rejected }
        : state;
    case 'RESET_MAKE_REQUEST_STATE':
      return state.submitRequestState === PromiseStateType.Pending
        ? state
        : { ...state, submitRequestId: undefined };
    default:
      return state;
  }
}

const getSubmission = (state: RootState) => state.requests.submission;

const getSubmitRequestState = (state: RootState) => getSubmission(state).submitRequestState;
export const isSubmitting = (state: RootState) =>
  getSubmitRequestState(state) === PromiseStateType.Pending;
export const getSubmitRequestId = (state: RootState) => getSubmission(state).submitRequestId;

/** Of the latest submission, or nothing. */
export const getSubmittedRequestResult = (state: RootState) =>
  getSubmission(state).submittedRequestResult;
