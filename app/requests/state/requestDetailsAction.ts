import { RequestStatusType, RequestType } from 'app/foundation/sharedTypes';

/** What a request's own screen offers to do with it, by the way on which it was opened. */
export const RequestDetailsAction = {
  /** Decide about it, as an approver. */
  Pending: 'APPROVE_REJECT',
  /** Take it back, as whoever sent it. */
  Undo: 'UNDO',
  None: 'NONE',
} as const;
export type RequestDetailsAction = (typeof RequestDetailsAction)[keyof typeof RequestDetailsAction];

/** Nobody has decided yet. */
export const isPending = (status: RequestStatusType): boolean =>
  status === RequestStatusType.PendingStaffApproval ||
  status === RequestStatusType.PendingAdminApproval;

/** Also an approved one: whoever takes it for a day off that they have won't come to work. */
export const isWaitlisted = (type: RequestType, status: RequestStatusType): boolean =>
  type === RequestType.Waitlist && (isPending(status) || status === RequestStatusType.Approved);

/** For a request that is opened by whoever sent it. */
export const undoWhilePending = (status: RequestStatusType): RequestDetailsAction =>
  isPending(status) ? RequestDetailsAction.Undo : RequestDetailsAction.None;
