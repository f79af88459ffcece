import { isDefined } from 'app/foundation/records';
import type { RequestStatusType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import type { Outcome } from 'app/session/server';
import { approveRequest, rejectRequest, removeFromWaitlist, undoRequest } from '../decisions';
import { isWaitlisted, RequestDetailsAction, type RequestDetailsData } from '../state';

interface RequestAction {
  title: string;
  /** What is told when it was refused. */
  failure: string;
  send: (requestKey: string, seen: RequestStatusType) => AppThunk<Promise<Outcome>>;
  /** An approver's. The others are for whoever sent the request. */
  isDecision?: boolean;
  isPositive?: boolean;
  /** Asked before anything is sent. */
  question?: string;
  /** The last part of the button's test identifier. */
  testName?: string;
}

const approve: RequestAction = {
  title: 'Approve Request',
  failure: 'Request Not Approved',
  send: (requestKey) => approveRequest(requestKey),
  isDecision: true,
  isPositive: true,
  testName: 'Approve',
};
const approveAndNotify: RequestAction = {
  ...approve,
  title: 'Approve Request & Notify',
  send: (requestKey) => approveRequest(requestKey, true),
  testName: 'ApproveNotify',
};
const reject: RequestAction = {
  title: 'Reject Request',
  failure: 'Request Not Rejected',
  send: rejectRequest,
  isDecision: true,
  testName: 'Reject',
};
const undo: RequestAction = {
  title: 'Undo Request',
  failure: 'Request Not Undone',
  send: undoRequest,
};
const leaveWaitlist: RequestAction = {
  title: 'Remove from Waitlist',
  failure: 'Waitlist Request Not Removed',
  send: removeFromWaitlist,
};

export interface OfferedAction {
  action: RequestAction;
  isEnabled: boolean;
}

/** On the screen that lists open; `showActions` tells which of them. */
export function offerInSummary(
  request: RequestDetailsData,
  showActions?: RequestDetailsAction,
): OfferedAction[] {
  const isApprover = request.IsUserRequestApprover ?? false;
  const canUndo = showActions === RequestDetailsAction.Undo && request.CurrentUserCanUndoRequest;
  return [
    ...(showActions === RequestDetailsAction.Pending ? offerDecisions(request) : []).map(
      ({ action, isEnabled }) => ({
        action: action === reject ? { ...reject, question: REALLY_REJECT } : action,
        isEnabled: isEnabled && isApprover,
      }),
    ),
    canUndo ? { action: undo, isEnabled: true } : undefined,
    offerLeavingWaitlist(request),
  ].filter(isDefined);
}

const REALLY_REJECT = 'Are you sure you wish to reject this request?';

/** On the screen that notifications open, and schedules: there, colleagues see the request as well. */
export const offerInDetails = (
  request: RequestDetailsData,
  ownStaffKey: string | undefined,
): OfferedAction[] =>
  [
    ...offerDecisions(request),
    isConcerned(request, ownStaffKey) ? offerLeavingWaitlist(request) : undefined,
  ].filter(isDefined);

const isConcerned = (request: RequestDetailsData, ownStaffKey: string | undefined) =>
  (ownStaffKey !== undefined && ownStaffKey === request.StaffMember.StaffMemberKey) ||
  request.CurrentUserCanUndoRequest ||
  request.IsUserRequestApprover ||
  request.CurrentUserCanApproveOrRejectRequest;

/** What belongs to a change ticket is decided with it. */
function offerDecisions(request: RequestDetailsData): OfferedAction[] {
  if (request.ChangeLogTicketKey) return [];
  const isActive = request.IsTaskShiftActive ?? false;
  const canDecide = request.CurrentUserCanApproveOrRejectRequest;
  return [
    canDecide ? { action: approve, isEnabled: isActive } : undefined,
    request.CurrentUserCanApproveAndNotifyRequest
      ? { action: approveAndNotify, isEnabled: isActive }
      : undefined,
    canDecide ? { action: reject, isEnabled: true } : undefined,
  ].filter(isDefined);
}

function offerLeavingWaitlist({ RequestType: type, RequestStatus: status }: RequestDetailsData) {
  return isWaitlisted(type, status) ? { action: leaveWaitlist, isEnabled: true } : undefined;
}
