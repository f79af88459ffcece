import type {
  RequestBundleEvent,
  RequestNoteRequired,
  RequestStatusType,
} from 'app/foundation/sharedTypes';
import type { RequestListItem } from '../state';

export interface BundleStatus {
  status: RequestStatusType;
  isPendingRejection?: boolean;
  isReturnedToSubmitter?: boolean;
}

/** Requests that were sent together, and what this person may do with them now. */
export interface RequestBundleDetails extends BundleStatus {
  requests: readonly RequestListItem[];
  /** So many more can't be shown. */
  missing?: number;
  staffMemberKey: string;
  requestWorkflowKey?: string | null;
  /** Of the company's own form that was sent with them. */
  requestFormKey?: string | null;
  /** Counted from 0. */
  currentRequestWorkflowStepOrder: number;
  currentRequestWorkflowStepApprovalNoteRequiredType: RequestNoteRequired;
  currentRequestWorkflowStepRejectionNoteRequiredType: RequestNoteRequired;
  /** Whoever hands it on, or sends it again, chooses who decides next. */
  isApproverSelectionRequired?: boolean;
  currentUserCanUndoRequest?: boolean;
  currentUserCanApproveOrRejectRequest?: boolean;
  currentUserCanAdvanceRequest?: boolean;
}

/** What happened to a bundle, and where it stands. */
export interface RequestBundleLogsData extends BundleStatus {
  requestId: number | string;
  requestWorkflowName?: string | null;
  assignedApprovalUserName?: string | null;
  currentRequestWorkflowStepName?: string | null;
  currentRequestWorkflowStepOrder?: number | null;
  totalNumberOfRequestWorkflowSteps: number;
  logs: readonly (RequestBundleLogItem | null)[];
}

export interface RequestBundleLogItem {
  key: number | string;
  date: string;
  timestampLocal: string;
  userName: string;
  /** Absent for a plain note. */
  requestBundleEventType?: RequestBundleEvent | null;
  requestBundleEventName?: string | null;
  note?: string | null;
}
